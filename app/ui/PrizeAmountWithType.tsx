import { BATTLE_REWARD_TYPE } from '@app/protocol/lobby/vocabulary';
import { normalize } from '@platform/core/screen';
import { roundTo2 } from '@platform/core/utils/format';
import {
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { priceSeparationWithComma } from './amounts';
import { CreditIcon } from './CreditIcon';
import { type FontType, type FontWeight, Text } from './Text';

interface PrizeAmountProps {
  prizePool: number;
  battleRewardType?: number;
  prefix?: string;
  fontSize?: number;
  color?: string;
  weight?: FontWeight;
  fontType?: FontType;
  textAlign?: TextStyle['textAlign'];
  fontStyle?: StyleProp<TextStyle>;
  imageStyle?: ViewStyle & ImageStyle;
  imageSize?: number;
}

/**
 * Amount in rupees, such as "₹1,500", or in discount credits, as a number followed by their icon.
 */
export function PrizeAmountWithType({
  prizePool,
  battleRewardType = BATTLE_REWARD_TYPE.CASH,
  prefix = '',
  fontSize = normalize(14),
  textAlign,
  fontStyle,
  imageStyle,
  imageSize = normalize(12),
  ...font
}: PrizeAmountProps) {
  const isCredit = battleRewardType === BATTLE_REWARD_TYPE.DISCOUNT_CREDITS;
  const amount = priceSeparationWithComma(roundTo2(prizePool), !isCredit);
  if (!isCredit) {
    return (
      <Text {...font} fontSize={fontSize} style={fontStyle}>
        {prefix}
        {amount}
      </Text>
    );
  }
  const size = fontSize * 0.9 || imageSize;
  return (
    <Text {...font} fontSize={fontSize} textAlign={textAlign} style={fontStyle}>
      {prefix}
      {amount}{' '}
      <View style={imageStyle}>
        <CreditIcon
          // Moves the icon down a little, because it would be higher than the digits.
          style={imageStyle ?? { width: size, height: size, top: size * 0.1 }}
        />
      </View>
    </Text>
  );
}

interface TournamentPrizeProps extends Omit<PrizeAmountProps, 'prefix' | 'imageSize'> {
  /** Style of the box around number and icon. Not used for rupees. */
  viewStyle?: StyleProp<ViewStyle>;
}

/**
 * Like `PrizeAmountWithType`, but the icon of the credits is beside the text instead of inside it.
 */
export function PrizeAmountWithTypeForTournaments({
  prizePool,
  battleRewardType,
  textAlign,
  fontStyle,
  imageStyle,
  viewStyle,
  ...font
}: TournamentPrizeProps) {
  const isCredit = battleRewardType === BATTLE_REWARD_TYPE.DISCOUNT_CREDITS;
  const amount = priceSeparationWithComma(roundTo2(prizePool), !isCredit);
  if (!isCredit) {
    return (
      <Text {...font} style={fontStyle}>
        {amount}
      </Text>
    );
  }
  return (
    <View style={viewStyle}>
      <Text {...font} textAlign={textAlign} style={fontStyle}>
        {amount}
      </Text>
      <View style={imageStyle}>
        <CreditIcon style={imageStyle} />
      </View>
    </View>
  );
}
