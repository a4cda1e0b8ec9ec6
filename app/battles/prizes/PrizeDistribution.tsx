/*
 * Adds up the prizes of all positions and shows the sum as one pressable row, or nothing if the
 * sum is 0. The expanded state lives in `PrizeDistribution` alone: a press flips it, which turns
 * the arrow and adds one `RenderPrizeItem` for each entry, in the order of the list. The pool and
 * the single prizes go through the same `PrizeAmountWithType` with the same `battleRewardType`, so
 * they look alike.
 */
import { prizeDistribution } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS, DEFAULT_GAME_TABLE_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

const GOLD = DEFAULT_GAME_TABLE_THEME.endGameScreen.modalText;

export interface PrizeDetail {
  /**
   * Serves unchanged as the React key, so it must be unique within a list. For display it is
   * converted to a number: "2" becomes 2.
   */
  winPosition: number | string;
  prizeAwarded: number;
}

interface Props {
  prizeDetails: readonly PrizeDetail[];
  battleRewardType?: number;
}

/** Shows the prize pool. A press expands the prizes of all positions. */
export function PrizeDistribution({ prizeDetails, battleRewardType }: Props) {
  // Has to stay above the early return, because React needs the same hooks in each render, even
  // when the pool changes from 0 to an amount.
  const [isExpanded, setExpanded] = useState(false);
  // `Number` keeps the sum numeric if an amount arrives as text: "50" and 30 give 80, not a joined
  // string. An empty list gives 0.
  const prizePool = prizeDetails.reduce((sum, { prizeAwarded }) => sum + Number(prizeAwarded), 0);
  if (!prizePool) {
    return null;
  }
  return (
    <TouchableView
      aria-expanded={isExpanded}
      onPress={() => setExpanded(!isExpanded)}
      style={[styles.row, styles.list]}
    >
      <Image
        accessibilityLabel="Prizes"
        source={prizeDistribution.trophy}
        width={normalize(18)}
        height={normalize(18)}
      />
      <PrizeAmountWithType
        prizePool={prizePool}
        battleRewardType={battleRewardType}
        fontSize={12}
        weight="medium"
        fontType="secondary"
        color={GOLD}
        imageSize={normalize(10)}
      />
      <View style={isExpanded && styles.turned}>
        <Image source={prizeDistribution.expand} width={normalize(9)} height={normalize(16)} />
      </View>
      {isExpanded &&
        prizeDetails.map(({ winPosition, prizeAwarded }) => (
          <RenderPrizeItem
            key={winPosition}
            WinPosition={Number(winPosition)}
            PrizeAwarded={prizeAwarded}
            battleRewardType={battleRewardType}
          />
        ))}
    </TouchableView>
  );
}

/**
 * Indexed by the position itself, without subtracting 1: position 1 gives "st" and 3 gives "rd".
 * Removing the first entry would shift all the others.
 */
const SUFFIXES = ['', 'st', 'nd', 'rd', 'th'];

interface ItemProps {
  WinPosition: number;
  PrizeAwarded: number | string;
  battleRewardType?: number;
}

export function RenderPrizeItem({ WinPosition, PrizeAwarded, battleRewardType }: ItemProps) {
  return (
    <View style={[styles.row, styles.item]}>
      <View style={styles.position}>
        <Text fontSize={10} weight="bold" color={COLORS.White7}>
          {WinPosition}
        </Text>
        <Text fontSize={9} color={COLORS.White7} style={styles.suffix}>
          {SUFFIXES[WinPosition]}
        </Text>
      </View>
      <PrizeAmountWithType
        prizePool={Number(PrizeAwarded)}
        battleRewardType={battleRewardType}
        fontSize={12}
        weight="medium"
        fontType="secondary"
        color={GOLD}
        imageSize={normalize(10)}
      />
    </View>
  );
}

/**
 * `flexWrap` lets the expanded prizes continue on further lines, since they are siblings of the
 * pool in one row. The radius of `position` is half its height, so a narrow number gets a circle
 * and a wider one a pill.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(5) },
  list: { flexWrap: 'wrap', paddingVertical: normalize(4) },
  turned: { transform: [{ rotate: '180deg' }] },
  item: { marginLeft: normalize(4) },
  position: {
    flexDirection: 'row',
    minWidth: normalize(18),
    height: normalize(18),
    paddingHorizontal: normalize(2),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalize(9),
    backgroundColor: COLORS.White1,
  },
  suffix: { alignSelf: 'flex-start', marginTop: normalize(3) },
});
