/*
 * Chooses what the pill in the top row says about the game. The prizes come as text from the table
 * state, while the kind of battle comes from the search state. The cases are checked in a fixed
 * order: without a table nothing is shown, then a league goes first, then prizes, and practice is
 * what remains.
 */
import { prizeDistribution } from '@app/assets/images';
import { LeaderboardTopRowInfo } from '@app/battles/prizes/LeaderboardTopRowInfo';
import { ownMatchesOf } from '@app/battles/prizes/ownMatches';
import { type PrizeDetail, PrizeDistribution } from '@app/battles/prizes/PrizeDistribution';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { useAppSelector } from '@app/store/rootStore';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { COLORS, DEFAULT_GAME_TABLE_THEME } from '@app/ui/theme';
import { readJson } from '@device/tools/readJson';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

/** Reads the prizes, which the server sends as JSON text. Invalid text gives an empty list. */
function prizesIn(prizeDist = '{}'): PrizeDetail[] {
  try {
    // A missing variable is read as '{}' and has no `prizeDetails`, which gives an empty list. The
    // type argument only informs the compiler; the entries themselves are not checked here.
    return readJson<{ prizeDetails?: PrizeDetail[] }>(prizeDist)?.prizeDetails ?? [];
  } catch {
    return [];
  }
}

/** Shows what the game is played for: progress in a league, prizes, or practice. */
export function TopRowInfo() {
  // An empty `gameState` object means that there is no table yet. The selector returns a boolean,
  // so other changes in the game state do not cause a render through it.
  const isAtTable = useAppSelector(({ gameTable }) => Object.keys(gameTable.gameState).length > 0);
  const prizeDist = useAppSelector(({ gameTable }) => gameTable.gameState.servVars?.prizeDist);
  const search = useAppSelector(({ gameSearch }) => gameSearch.gameState);
  // Parsing gives a new array each time. The memo keeps the same one until the text changes, and
  // it must stay above the early return like the other hooks.
  const prizeDetails = useMemo(() => prizesIn(prizeDist), [prizeDist]);
  if (!isAtTable) {
    return null;
  }

  const { battleTemplate, battleType, leaderboardInfo } = search;
  const content = () => {
    // Checked before the amount, so a league shows its progress even if its template has a
    // `winningAmount`.
    if (battleType === BATTLE_TYPE.LEADERBOARD) {
      return <LeaderboardTopRowInfo leaderboardInfo={leaderboardInfo} {...ownMatchesOf(search)} />;
    }
    // An amount of 0 counts like a missing one and leads to the practice tag.
    if (battleTemplate?.winningAmount) {
      return (
        <PrizeDistribution
          prizeDetails={prizeDetails}
          battleRewardType={battleTemplate.battleRewardType}
        />
      );
    }
    return <PracticeTag />;
  };
  // `start` and `end` differ only in `x`, so the black fades out from left to right.
  return (
    <LinearGradient
      colors={[COLORS.Black, COLORS.Transparent]}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1, y: 0.5 }}
      style={styles.pill}
    >
      {content()}
    </LinearGradient>
  );
}

function PracticeTag() {
  return (
    <View style={styles.tag}>
      <Image source={prizeDistribution.trophy} style={styles.trophy} />
      <Text
        fontType="secondary"
        fontSize={12}
        weight="medium"
        color={DEFAULT_GAME_TABLE_THEME.endGameScreen.modalText}
      >
        Practice
      </Text>
    </View>
  );
}

/**
 * The pill is positioned absolutely and takes no space in the row. The row's padding of 18 and the
 * close picture of 36 end at 54, so a `left` of 65 leaves a gap of 11. At its maximum width the
 * pill ends at 259.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    left: normalize(65),
    top: normalize(4),
    minHeight: normalize(28),
    // Ends before the connection icon. A long list of prizes wraps to the next line.
    maxWidth: normalize(194),
    justifyContent: 'center',
    paddingLeft: normalize(8),
    paddingRight: normalize(11),
    borderRadius: normalize(14),
    borderWidth: 1,
    borderColor: COLORS.White2,
  },
  tag: { flexDirection: 'row', alignItems: 'center', gap: normalize(8) },
  trophy: { width: normalize(18), height: normalize(18) },
});
