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
  imageUri?: string;
  prizePool: number;
  prizeType: number;
  winnerCount: number;
  isInfoExpanded: boolean;
  handleExpand: () => void;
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
  const hasTable = winnerCount > 1;
  return (
    <TouchableView
      disabled={!hasTable}
      accessibilityLabel={hasTable ? 'Prizes by rank' : undefined}
      aria-expanded={isInfoExpanded}
      onPress={handleExpand}
      style={styles.item}
    >
      <Image
        source={imageUri ? { uri: imageUri } : getVariantImage(gameID)}
        width={normalize(42)}
        height={normalize(42)}
        style={styles.picture}
      />
      <Column>
        <Text
          fontSize={11}
          lineHeight={normalize(16)}
          color={textColor === COLORS.White ? COLORS.White7 : COLORS.Night60}
        >
          Prize Pool
        </Text>
        <Row contentGravity="flex-start" gap={normalize(8)}>
          <PrizeAmountWithType
            prizePool={prizePool}
            battleRewardType={prizeType}
            fontSize={18}
            weight="bold"
            color={textColor}
            fontStyle={styles.amount}
          />
          {hasTable && (
            <Image
              source={lobbyImages.arrow}
              width={normalize(16)}
              height={normalize(16)}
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
  // The sign in its corner stands out over the tile of 40.
  picture: { marginRight: -normalize(2), marginBottom: -normalize(2) },
  amount: { lineHeight: normalize(23.4) },
  turned: { transform: [{ rotate: '180deg' }] },
});
