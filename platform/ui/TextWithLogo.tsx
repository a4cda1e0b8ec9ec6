import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { Fragment } from 'react';
import { Image, type ImageStyle, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { COLORS } from './colors';
import { platformImages } from './images';
import { FONTS } from './theme';
import { type FontType, fontType, VXText } from './VXText';

/** The sign of discount credits; the server may send another picture of it. */
export function DCSLogo({ logoStyle = styles.logo }: { logoStyle?: StyleProp<ImageStyle> }) {
  const address = useSelector(({ splashStore }: PlatformState) => splashStore.DCSLogoUrl);
  return (
    <Image
      accessibilityLabel="discount credits"
      source={address ? { uri: address } : platformImages.dcLogo}
      style={logoStyle}
    />
  );
}

interface TextWithLogoProps {
  /** Each "#dc#" in it becomes the logo. */
  text?: string;
  textColor?: string;
  weight?: string;
  type?: FontType;
  textStyle?: StyleProp<TextStyle>;
  logoStyle?: StyleProp<ImageStyle>;
  /** 0 for no limit. */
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
      {text.split('#dc#').map((piece, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: pieces may be alike and never move.
        <Fragment key={index}>
          {index > 0 && <DCSLogo logoStyle={logoStyle} />}
          {piece}
        </Fragment>
      ))}
    </VXText>
  );
}

const styles = StyleSheet.create({
  // A little lower, so that it stands on the line of the text.
  logo: { width: normalize(18), height: normalize(18), transform: [{ translateY: normalize(3) }] },
});
