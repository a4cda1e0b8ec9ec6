/*
 * Turns design values into a platform style: font type and weight become a family name, the size
 * is scaled, and named colours become hex values. The caller's style is laid over these defaults,
 * but its `fontWeight` is taken out and translated into a family too. Both lookup functions are
 * also attached to the component, for code that needs just a font or a colour.
 */
import { textForRole } from '@device/views/textForRole';
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { type TextProps as PlatformTextProps, StyleSheet, type TextStyle } from 'react-native';
import { textBox } from './textBox';

const FAMILIES = {
  primary: 'Poppins',
  secondary: 'Poppins',
  /** Not loaded at the start: call `loadClashGrotesk` first. */
  clashGrotesk: 'ClashGrotesk',
} as const;

// The numbers 400 to 600 mean a lighter font than in CSS: 400 is Light, not Regular.
const WEIGHTS = {
  light: 'Light',
  regular: 'Regular',
  medium: 'Medium',
  semibold: 'SemiBold',
  bold: 'Bold',
  '400': 'Light',
  '500': 'Regular',
  '600': 'Medium',
  '700': 'Bold',
  '800': 'Bold',
} as const;

const NAMED_COLORS: Readonly<Record<string, string>> = { light: '#ffffff', dark: '#000000' };

export type FontType = keyof typeof FAMILIES;
export type FontWeight = keyof typeof WEIGHTS | 400 | 500 | 600 | 700 | 800;

export interface TextProps extends PlatformTextProps {
  fontType?: FontType;
  weight?: FontWeight;
  /** In design units. A `fontSize` inside `style` is in pixels instead. */
  fontSize?: number;
  /** "light" (white), "dark" (black) or any colour. */
  color?: string;
  textAlignVertical?: TextStyle['textAlignVertical'];
  includeFontPadding?: boolean;
  textAlign?: TextStyle['textAlign'];
  lineHeight?: number;
  letterSpacing?: number;
  flex?: number;
  children?: ReactNode;
}

/**
 * The number 600 and the string "600" both give "Poppins-Medium". A weight that isn't listed is
 * appended as it is, so "900" gives "Poppins-900".
 */
const getFontInfo = (fontType: FontType = 'primary', weight: FontWeight | string = 'regular') => ({
  fontFamily: `${FAMILIES[fontType]}-${WEIGHTS[String(weight) as keyof typeof WEIGHTS] ?? weight}`,
});

const getColor = (color = 'light'): string => NAMED_COLORS[color] ?? color;

function GameText({
  fontType = 'primary',
  weight = 'regular',
  fontSize = 12,
  color,
  textAlignVertical = 'center',
  includeFontPadding = false,
  textAlign,
  lineHeight,
  letterSpacing,
  flex,
  style,
  ...rest
}: TextProps) {
  const { fontWeight, ...ownStyle } = StyleSheet.flatten(style) ?? {};
  const base: TextStyle = {
    color: getColor(color),
    fontSize: normalize(fontSize),
    ...textBox(textAlignVertical, includeFontPadding),
    ...getFontInfo(fontType, weight),
  };
  if (textAlign) {
    base.textAlign = textAlign;
  }
  // In pixels, unlike `fontSize`: callers scale it themselves. As with the other optional values
  // here, 0 counts as not set.
  if (lineHeight) {
    base.lineHeight = lineHeight;
  }
  if (letterSpacing) {
    base.letterSpacing = letterSpacing;
  }
  if (flex) {
    base.flex = flex;
  }
  // Stands last in the style array, so a weight in the style also overrides a `fontFamily` given
  // there.
  const styleFont = fontWeight ? getFontInfo(fontType, String(fontWeight)) : undefined;
  const PlatformText = textForRole(rest);
  // `rest` follows `allowFontScaling`, so a caller can turn the scaling on again.
  return <PlatformText allowFontScaling={false} {...rest} style={[base, ownStyle, styleFont]} />;
}

export const Text = Object.assign(GameText, { getFontInfo, getColor });
