/*
 * Renders the prize table inside `MetaSection`, which supplies the rows once they have loaded.
 * Each row goes to `Rank` for its left side and to `Prize` for its right side. Below the table, a
 * league without a guaranteed prize pool gets a note, whose text comes from the configuration and
 * depends on whether the pool has been revised.
 */
import { lobbyImages } from '@app/assets/images';
import { BATTLE_REWARD_TYPE } from '@app/protocol/lobby/vocabulary';
import { ConfigUtils } from '@app/store/ConfigUtils';
import type { PrizeRow } from '@app/store/slices/leaderboardTournament';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { type LeagueId, useLeague } from '../leagues';
import { Hexagon } from './Hexagon';
import { MetaSection } from './MetaSection';
import { tableStyles } from './tableStyles';

/**
 * Colours by rank. Other ranks yield undefined, which makes `Rank` fall back to text.
 */
const MEDALS: Readonly<Record<number, string>> = {
  1: 'rgba(237, 170, 0, 1)',
  2: 'rgba(155, 155, 155, 1)',
  3: 'rgba(209, 105, 1, 1)',
};

/** Table with the prize of each rank. */
export function PrizeStructure({ tournamentId }: { tournamentId: LeagueId }) {
  const { isGuaranteed, isPrizePoolRevised } = useLeague(tournamentId);
  // Rows are keyed by their first rank, so no two of them may start at the same one. Without a
  // prize structure, the table has just its header.
  return (
    <MetaSection tournamentId={tournamentId} flowName="PrizeStructure" source="PRIZE_STRUCTURE">
      {({ prizeInfo }) => (
        <>
          <View style={tableStyles.box}>
            <Row style={tableStyles.header}>
              <Text color={COLORS.White6}>Rank</Text>
              <Text color={COLORS.White6}>Winning</Text>
            </Row>
            <View style={tableStyles.rows}>
              {prizeInfo.prizeStructure?.map((row) => (
                <Row key={row.fromRank}>
                  <Rank {...row} />
                  <Prize {...row} />
                </Row>
              ))}
            </View>
          </View>
          {!isGuaranteed && <RevisionNote isRevised={Boolean(isPrizePoolRevised)} />}
        </>
      )}
    </MetaSection>
  );
}

/**
 * A medal needs a row for a single rank from 1 to 3. A row from 1 to 3 shows "#1 - 3", a row from
 * 4 to 10 "#4 - 10", and a row for rank 5 alone "#5".
 */
function Rank({ fromRank, toRank }: PrizeRow) {
  const medal = fromRank === toRank ? MEDALS[fromRank] : undefined;
  return medal ? (
    <Hexagon size={normalize(24)} color={medal} num={fromRank} />
  ) : (
    <Text fontSize={14}>{`#${fromRank}${toRank === fromRank ? '' : ` - ${toRank}`}`}</Text>
  );
}

/**
 * `wsAmount` goes first, and `dcsAmount` counts only if it is 0 or missing. With 0 and 50, the row
 * shows 50 as discount credits; with 20 and 50, it shows 20 as cash. Without either, the right
 * side stays empty.
 */
function Prize({ rewards: { wsAmount, dcsAmount } }: PrizeRow) {
  const { CASH, DISCOUNT_CREDITS } = BATTLE_REWARD_TYPE;
  const amount = wsAmount || dcsAmount;
  return amount ? (
    <PrizeAmountWithType
      prizePool={amount}
      battleRewardType={wsAmount ? CASH : DISCOUNT_CREDITS}
      fontSize={14}
      weight="semibold"
      color={COLORS.Yellow2}
    />
  ) : null;
}

function RevisionNote({ isRevised }: { isRevised: boolean }) {
  // A missing configuration leaves the text empty, but the icon is still shown.
  const { revisedText = '', nonGuaranteedText = '' } =
    ConfigUtils.getLeaderboardConfig().prizeDetails ?? {};
  return (
    <Row gravity="flex-start" gap={normalize(4)} style={styles.note}>
      <Image
        source={lobbyImages.popupTip}
        tintColor={COLORS.White}
        width={normalize(20)}
        height={normalize(20)}
      />
      <Text flex={1} lineHeight={normalize(20)}>
        {isRevised ? revisedText : nonGuaranteedText}
      </Text>
    </Row>
  );
}

const styles = StyleSheet.create({ note: { marginVertical: normalize(16) } });
