import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  TouchableOpacity,
  type TouchableOpacityProps,
} from 'react-native';
import { responsivePX } from '../theme/responsivePX';

const square = (side: number) => ({ width: side, height: side });

/** Icon sizes. They are not scaled to the screen. */
export const SizeMap = {
  xxxs: square(12),
  xxs: square(16),
  xs: square(20),
  s: square(24),
  m: square(32),
  l: square(40),
  xl: square(64),
  xxl: square(96),
} as const;

export type IconSize = keyof typeof SizeMap;

/**
 * Without `onPress` the icon is a plain image, and only `src`, `variant` and `imageStyle` have an
 * effect.
 */
export interface IconProps extends Omit<TouchableOpacityProps, 'hitSlop'> {
  src?: ImageSourcePropType;
  /** Default "m". */
  variant?: IconSize;
  imageStyle?: StyleProp<ImageStyle>;
  /** Distance around the icon in which a touch still counts. Default 4. */
  hitSlopValue?: number;
}

export function Icon({
  src,
  variant = 'm',
  imageStyle,
  hitSlopValue = 4,
  onPress,
  ...touchable
}: IconProps) {
  const picture = (
    <Image resizeMode="contain" source={src} style={[SizeMap[variant], imageStyle]} />
  );
  return onPress ? (
    <TouchableOpacity
      accessibilityRole="button"
      {...touchable}
      hitSlop={responsivePX(hitSlopValue)}
      onPress={onPress}
    >
      {picture}
    </TouchableOpacity>
  ) : (
    picture
  );
}
