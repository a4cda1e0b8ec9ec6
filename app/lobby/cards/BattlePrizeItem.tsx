/*
 * Draws the prize part of a battle card: a picture beside the label "Prize Pool" and the amount.
 * Whether the prize table is open is decided by the parent, which passes `isInfoExpanded` in and
 * learns of presses through `handleExpand`. The component keeps no state, so the arrow turns once
 * the parent has rendered it again.
 */
import { lobbyImages } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { Column, Row } from '@app/ui/layout';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';
import { getVariantImage } from './cardLook';

interface Props {
  gameID: number;
  /**
   * Missing or empty, it gives way to the image that `getVariantImage` finds for `gameID`.
   */
  imageUri?: string;
  prizePool: number;
  prizeType: number;
  winnerCount: number;
  isInfoExpanded: boolean;
  handleExpand: () => void;
  /**
   * Also picks the shade of the label. A value equal to `COLORS.White` gives `White7`, and any
   * other value gives `Night60`.
   */
  textColor: string;
}

/** What there is to win. With several winners a press shows who gets how much. */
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
  // With 0 or 1 winners the press is disabled and there is no arrow or label for screen readers.
  // From 2 winners on, all three are present.
  const hasTable = winnerCount > 1;
  return (
    <TouchableView
      disabled={!hasTable}
      accessibilityLabel={hasTable ? 'Prizes by rank' : undefined}
      accessibilityState={{ expanded: isInfoExpanded }}
      onPress={handleExpand}
      style={styles.item}
    >
      <Image
        source={imageUri ? { uri: imageUri } : getVariantImage(gameID)}
        width={normalize(40)}
        height={normalize(40)}
      />
      <Column>
        <Text fontSize={11} color={textColor === COLORS.White ? COLORS.White7 : COLORS.Night60}>
          Prize Pool
        </Text>
        <Row contentGravity="flex-start" gap={normalize(8)}>
          <PrizeAmountWithType
            prizePool={prizePool}
            battleRewardType={prizeType}
            fontSize={18}
            weight="bold"
            color={textColor}
          />
          {hasTable && (
            <Image
              source={lobbyImages.arrow}
              width={normalize(12)}
              height={normalize(12)}
              tintColor={textColor}
              style={isInfoExpanded && styles.turned}
            />
          )}
        </Row>
      </Column>
    </TouchableView>
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', gap: normalize(12), flexShrink: 1 },
  turned: { transform: [{ rotate: '180deg' }] },
});
