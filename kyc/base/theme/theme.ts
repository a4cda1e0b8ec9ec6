import type { AnimationDocument } from '@device/views/animationPlayer';
import type { LinearGradientProps } from 'expo-linear-gradient';
import type { ImageSourcePropType, StyleProp, TextStyle, ViewStyle } from 'react-native';

/** A colour by what it is for. */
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

const FACES = {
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

export type TextVariant = keyof typeof FACES;

/** The weight lives in the face; sizes are drawn as they are, whatever the screen. */
export interface Typeface {
  fontFamily: string;
  fontSize: number;
}

/** A document packed with the app, or the address of one. */
export type AnimationSource = AnimationDocument | { uri: string };

type Gradient = Pick<LinearGradientProps, 'colors' | 'locations' | 'start' | 'end'>;

/** What all screens of the kit are drawn with. The server sends records of the same shape. */
export interface Theme {
  colors: Readonly<Record<ColorRole, string>>;
  icons: Readonly<Record<PictureRole, ImageSourcePropType>> & { readonly loader: AnimationSource };
  typography: Readonly<Record<TextVariant, Typeface>>;
  /** Of the primary button; without it the button is flat, and so on for the others. */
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

/** All text variants in the faces of one family. */
export const typographyOf = (family: string): Theme['typography'] =>
  Object.fromEntries(
    Object.entries(FACES).map(([variant, [fontSize, face]]) => [
      variant,
      { fontFamily: `${family}-${face}`, fontSize },
    ]),
  ) as Record<TextVariant, Typeface>;
