import type { AnimationDocument } from '@device/views/animationPlayer';
import type { LinearGradientProps } from 'expo-linear-gradient';
import type { ImageSourcePropType, StyleProp, TextStyle, ViewStyle } from 'react-native';

export type ColorRole =
  | 'background'
  | 'primary'
  | 'cardBackground'
  | 'halfCardBackground'
  | 'stroke'
  | 'primaryText'
  | 'secondaryText'
  | 'tertiaryText'
  | 'successGreen'
  | 'warningYellow'
  | 'errorRed'
  | 'secondaryCtaBackground'
  | 'primaryBtnText'
  | 'secondaryBtnText';

type PictureRole =
  | 'modalCloseButton'
  | 'unselectedRadioOption'
  | 'selectedRadioOption'
  | 'checked'
  | 'unchecked'
  | 'back'
  | 'cross'
  | 'toastIcon'
  | 'error'
  | 'arrow'
  | 'downArrow'
  | 'gallery';

const TEXT_STYLES = {
  h0Bold: [32, 'Bold'],
  h1Bold: [24, 'Bold'],
  h1Medium: [20, 'Medium'],
  h2Bold: [16, 'Bold'],
  h2Medium: [16, 'Medium'],
  h3Bold: [14, 'Bold'],
  p1Medium: [14, 'Medium'],
  h3Regular: [14, 'Regular'],
  h4Bold: [12, 'Bold'],
  h4Regular: [12, 'Regular'],
  h4Medium: [12, 'Medium'],
  h5Bold: [10, 'Bold'],
  h5Regular: [10, 'Regular'],
} as const;

export type TextVariant = keyof typeof TEXT_STYLES;

/** `fontFamily` includes the weight. Font sizes are not scaled to the screen. */
export interface Typeface {
  fontFamily: string;
  fontSize: number;
}

/** An animation that comes with the app, or the URL of one. */
export type AnimationSource = AnimationDocument | { uri: string };

type Gradient = Pick<LinearGradientProps, 'colors' | 'locations' | 'start' | 'end'>;

/** Appearance of all screens of the SDK. The server sends themes in the same format. */
export interface Theme {
  colors: Readonly<Record<ColorRole, string>>;
  icons: Readonly<Record<PictureRole, ImageSourcePropType>> & { readonly loader: AnimationSource };
  typography: Readonly<Record<TextVariant, Typeface>>;
  /** Gradient of the primary button. Without it the button has a single colour. */
  lGButtonProps?: Gradient;
  lGBackgroundProps?: Gradient;
  lGCardProps?: Gradient;
  buttonProps?: { style?: StyleProp<ViewStyle>; titleStyle?: StyleProp<TextStyle> };
  textInputProps?: {
    style?: StyleProp<ViewStyle>;
    containerStyle?: ViewStyle & { focusedBorderColor?: string; errorBorderColor?: string };
    placeholderStyle?: StyleProp<TextStyle>;
    textInputStyle?: StyleProp<TextStyle>;
  };
}

/** Returns the font and size of each text variant for one font family. */
export const typographyOf = (family: string): Theme['typography'] =>
  Object.fromEntries(
    Object.entries(TEXT_STYLES).map(([variant, [fontSize, weight]]) => [
      variant,
      { fontFamily: `${family}-${weight}`, fontSize },
    ]),
  ) as Record<TextVariant, Typeface>;
