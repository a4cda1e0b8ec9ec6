/*
 * Shows a small table with the prizes of the first four ranks, in rupees or credits. The prize
 * texts are reduced to bare numbers first; from these follow both the common font size and the
 * cells, which add the currency again as a sign or an icon. `BattleInfo` shows the table below a
 * card when it is expanded and the battle has several winners.
 */
import type { PrizeBreakupTile } from '@app/protocol/lobby/httpSchema';
import { BATTLE_REWARD_TYPE } from '@app/protocol/lobby/vocabulary';
import { CreditIcon } from '@app/ui/CreditIcon';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';

/**
 * The position in this list is also the index into the prize tiles. The table has these four
 * columns for any number of winners: with two prizes, the 3rd and 4th show "0".
 */
const RANKS = ['1st', '2nd', '3rd', '4th'];

/** Returns "1,500" for "₹1,500 Cash", and "0" for a rank without a prize. */
const prizeOfRank = (tiles: readonly PrizeBreakupTile[] | undefined, rank: number): string =>
  tiles?.[rank]?.prize.split(' ')[0]?.replaceAll('₹', '') || '0';

/** Number of characters in "9,99,999". Longer prizes get a smaller font, to fit beside each other. */
const MAX_NORMAL_LENGTH = 8;

interface Props {
  /**
   * Expected in order of rank, starting with the first. If it is undefined, each rank shows "0".
   */
  prizeBreakupTile?: readonly PrizeBreakupTile[];
  rewardType: number;
  textHeaderColor?: string;
  textBodyColor?: string;
}

export function BattleInfoExpanded({
  prizeBreakupTile,
  rewardType,
  textHeaderColor = COLORS.Black,
  textBodyColor = COLORS.Black,
}: Props) {
  // Credits get an icon after the number instead of "₹" before it. This is why the sign is removed
  // from the prize text beforehand.
  const isCredits = rewardType === BATTLE_REWARD_TYPE.DISCOUNT_CREDITS;
  const prizes = RANKS.map((_, index) => prizeOfRank(prizeBreakupTile, index));
  // One long prize makes the whole row smaller, so that the sizes match. "9,99,999" has 8
  // characters and keeps size 10; "10,00,000" has 9 and gives size 8.
  const prizeSize = prizes.some((prize) => prize.length > MAX_NORMAL_LENGTH) ? 8 : 10;
  return (
    <View style={styles.table}>
      <Row style={[styles.row, styles.striped]}>
        <Text fontSize={10} weight="medium" color={textHeaderColor} style={styles.name}>
          Rank:
        </Text>
        {RANKS.map((rank) => (
          <Text key={rank} fontSize={10} color={textHeaderColor} style={styles.value}>
            {rank}
          </Text>
        ))}
      </Row>
      <Row style={styles.row}>
        <Text fontSize={10} weight="medium" color={textBodyColor} style={styles.name}>
          Prize:
        </Text>
        {RANKS.map((rank, index) => (
          <Row key={rank} contentGravity="flex-start" gap={normalize(2)} style={styles.cell}>
            <Text fontSize={prizeSize} color={textBodyColor} style={styles.faded}>
              {isCredits ? '' : '₹'}
              {prizes[index]}
            </Text>
            {isCredits && <CreditIcon width={normalize(prizeSize)} height={normalize(prizeSize)} />}
          </Row>
        ))}
      </Row>
    </View>
  );
}

/**
 * `name` has a fixed width, and `value` and `cell` share the rest equally. Both rows therefore
 * have the same columns, and each prize stands below its rank.
 */
const styles = StyleSheet.create({
  table: {
    marginHorizontal: normalize(12),
    marginBottom: normalize(12),
    borderWidth: 1,
    borderColor: 'rgba(188, 156, 214, 0.35)',
    borderRadius: normalize(6),
    overflow: 'hidden',
  },
  row: { height: normalize(26), paddingHorizontal: normalize(8) },
  striped: { backgroundColor: 'rgba(188, 156, 214, 0.2)' },
  name: { width: normalize(44) },
  cell: { flex: 1 },
  value: { flex: 1, opacity: 0.7 },
  faded: { opacity: 0.7 },
});
