import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { Fragment } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { COLORS } from './colors';
import { Image } from './Image';
import { platformImages } from './images';
import { FONTS } from './theme';
import { type FontType, fontType, VXText } from './VXText';

/** Logo of the discount credits. The server can replace the built-in image. */
export function DCSLogo({ logoStyle = styles.logo }: { logoStyle?: StyleProp<ImageStyle> }) {
  const url = useSelector(({ splashStore }: PlatformState) => splashStore.DCSLogoUrl);
  return (
    <Image
      accessibilityLabel="discount credits"
      source={url ? { uri: url } : platformImages.dcLogo}
      style={logoStyle}
    />
  );
}

interface TextWithLogoProps {
  /** Each "#dc#" in the text is replaced by the logo of the discount credits. */
  text?: string;
  textColor?: string;
  weight?: string;
  type?: FontType;
  textStyle?: StyleProp<TextStyle>;
  logoStyle?: StyleProp<ImageStyle>;
  /** 0 means no limit. */
  numberOfLines?: number;
}

export function TextWithLogo({
  text = '',
  textColor = COLORS.white,
  weight = FONTS.regular,
  type = fontType.BC_14,
  textStyle,
  logoStyle,
  numberOfLines = 0,
}: TextWithLogoProps) {
  return (
    <VXText
      color={textColor}
      numberOfLines={numberOfLines || undefined}
      style={textStyle}
      {...{ weight, type }}
    >
      {text.split('#dc#').map((segment, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: segments may be alike and never move.
        <Fragment key={index}>
          {index > 0 && <DCSLogo logoStyle={logoStyle} />}
          {segment}
        </Fragment>
      ))}
    </VXText>
  );
}

const styles = StyleSheet.create({
  // Moved down to the baseline of the text.
  logo: { width: normalize(18), height: normalize(18), transform: [{ translateY: normalize(3) }] },
});
