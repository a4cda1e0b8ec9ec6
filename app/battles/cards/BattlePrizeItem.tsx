import { lobbyImages } from '@app/assets/images';
import { BATTLE_REWARD_TYPE } from '@app/protocol/lobby/vocabulary';
import { priceSeparationWithComma } from '@app/ui/amounts';
import { Image } from '@app/ui/Image';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { getVariantImage } from './cardAppearance';

interface Props {
  gameID: number;
  imageUri?: string;
  prizePool: number;
  prizeType: number;
  winnerCount: number;
  isInfoExpanded: boolean;
  handleExpand: () => void;
  textColor: string;
}

/** Number of characters in "₹99,99,999". */
const MAX_LARGE_LENGTH = 10;

/** Returns the length of the amount in characters. The icon for credits is as wide as two of them. */
const lengthOf = (amount: number, prizeType: number): number =>
  priceSeparationWithComma(amount).length +
  (prizeType === BATTLE_REWARD_TYPE.DISCOUNT_CREDITS ? 2 : 1);

/**
 * Prize pool on a battle's card. If there are several winners, a press shows the prizes by rank.
 */
export function BattlePrizeItem({
  gameID,
  imageUri,
  prizePool,
  prizeType,
  winnerCount,
  isInfoExpanded,
  handleExpand,
  textColor,
}: Props) {
  const hasPrizeTable = winnerCount > 1;
  const content = (
    <>
      <Image
        source={imageUri ? { uri: imageUri } : getVariantImage(gameID)}
        width={normalize(42)}
        height={normalize(42)}
        style={styles.picture}
      />
      <View>
        <Text
          fontSize={11}
          lineHeight={normalize(16)}
          color={textColor === COLORS.White ? COLORS.White7 : COLORS.Night60}
        >
          Prize Pool
        </Text>
        <View style={styles.prize}>
          <PrizeAmountWithType
            prizePool={prizePool}
            battleRewardType={prizeType}
            // A longer amount would reach the play button.
            fontSize={lengthOf(prizePool, prizeType) > MAX_LARGE_LENGTH ? 15 : 18}
            weight="bold"
            color={textColor}
            fontStyle={styles.amount}
          />
          {hasPrizeTable && (
            <Image
              source={lobbyImages.arrow}
              width={normalize(16)}
              height={normalize(16)}
              tintColor={textColor}
              style={isInfoExpanded && styles.turned}
            />
          )}
        </View>
      </View>
    </>
  );
  return hasPrizeTable ? (
    <TouchableView aria-expanded={isInfoExpanded} onPress={handleExpand} style={styles.item}>
      {content}
    </TouchableView>
  ) : (
    <View style={styles.item}>{content}</View>
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', gap: normalize(12), flexShrink: 1 },
  // The image is 42 wide: a tile of 40, and space for a symbol that extends beyond its lower right
  // corner. The negative margins make the layout ignore that space.
  picture: { marginRight: -normalize(2), marginBottom: -normalize(2) },
  prize: { flexDirection: 'row', alignItems: 'center', gap: normalize(8) },
  amount: { lineHeight: normalize(23.4) },
  turned: { transform: [{ rotate: '180deg' }] },
});
