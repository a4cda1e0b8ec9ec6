/*
 * Renders the top part of a scoreboard: a ribbon with the owner's title and, below it, the best
 * score and the current rank side by side. Both values come from one best-performance record and
 * depend on the same check, so they show a dash together when the entry has no rank yet. Right
 * after a game the rank can roll from the previous number to the new one, while in other cases it
 * is plain text.
 */
import { leaderboardImages } from '@app/assets/images';
import type { LeagueEntryDetails } from '@app/server/leagues';
import { isHomeUser } from '@app/store/homeUser';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { NumberScrollAnimation } from '@app/ui/NumberScrollAnimation';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Both levels are optional in the server type, so NonNullable is applied twice. Callers must
 * therefore check that a best performance exists before they render this component.
 */
type Performance = NonNullable<
  NonNullable<LeagueEntryDetails['leaderboardInfo']>['userBestPerformance']
>;

interface Props {
  isEndGameScreen: boolean;
  userBestPerformance: Performance;
}

/**
 * Shared by the plain and the rolling rank, so that both read the same, such as "# 7".
 */
const RANK = '# ';

/** Title with the owner of the entry, its best score and its rank. */
export function PlayerRankDetail({ isEndGameScreen, userBestPerformance }: Props) {
  const { rank, previousRank, score } = userBestPerformance;
  // A rank of 0 counts as no rank, but a score of 0 is a real score. With rank 3 and score 0 the
  // values are "0" and "# 3", and with rank 0 both are "-".
  const isRanked = Boolean(rank) && score !== undefined;
  // The rank rolls only on the end-game screen and with a previous rank other than 0. A smaller
  // number is a better rank, so moving from 9 to 5 passes animateUp as false.
  return (
    <View style={styles.head}>
      <View style={styles.ribbon}>
        <Image
          source={leaderboardImages.scoreboardRibbon}
          width={normalize(280)}
          height={normalize(53)}
        />
        <Row contentGravity="center" style={styles.title}>
          <Title isEndGameScreen={isEndGameScreen} userBestPerformance={userBestPerformance} />
        </Row>
      </View>
      <Row style={styles.values}>
        <Value label="Best Score">
          <ValueText>{isRanked ? String(score) : '-'}</ValueText>
        </Value>
        <View style={styles.line} />
        <Value label="Current Rank">
          {isRanked && isEndGameScreen && rank && previousRank ? (
            <NumberScrollAnimation
              prevNumber={previousRank}
              currNumber={rank}
              animateUp={rank > previousRank}
              downAnimColor="#2BDE73"
              prefix={RANK}
              fontStyle={styles.rolling}
            />
          ) : (
            <ValueText>{isRanked ? `${RANK}${rank}` : '-'}</ValueText>
          )}
        </Value>
      </Row>
    </View>
  );
}

function Title({ isEndGameScreen, userBestPerformance: { userId, userMeta } }: Props) {
  const renderText = (text: string) => (
    <Text fontSize={18} weight="bold" numberOfLines={1}>
      {text}
    </Text>
  );
  // The end-game screen is decided before the id is looked at, so the title is right there even if
  // the record has no userId.
  if (isEndGameScreen || isHomeUser(userId)) {
    return renderText('Your Scoreboard');
  }
  if (!userId) {
    return renderText('Player Scoreboard');
  }
  return (
    <>
      <View style={styles.name}>{renderText(userMeta?.name ?? '')}</View>
      {renderText("'s Scoreboard")}
    </>
  );
}

function Value({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={styles.value}>
      <Text color={COLORS.White7}>{label}</Text>
      {children}
    </View>
  );
}

/**
 * Accepts a string only, which is why the score is converted with String before it is passed in.
 */
const ValueText = ({ children }: { children: string }) => (
  <Text fontSize={24} weight="semibold">
    {children}
  </Text>
);

/**
 * The rolling style repeats the size 24 and the semibold weight of ValueText, so a rank looks the
 * same whether it rolls or not. Change them together.
 */
const styles = StyleSheet.create({
  head: { alignItems: 'center', paddingTop: normalize(48) },
  ribbon: { alignItems: 'center' },
  // Covers the front of the ribbon, not the shadow below it.
  title: { position: 'absolute', top: 0, height: normalize(41), maxWidth: normalize(214) },
  // Shortens a long name, so that "'s Scoreboard" stays visible.
  name: { flexShrink: 1 },
  values: { alignSelf: 'stretch', marginTop: normalize(14), paddingHorizontal: normalize(16) },
  value: { flex: 1, alignItems: 'center' },
  line: { width: 1, height: normalize(40), backgroundColor: COLORS.White3 },
  rolling: { fontSize: normalize(24), fontWeight: '600', textAlign: 'center' },
});
