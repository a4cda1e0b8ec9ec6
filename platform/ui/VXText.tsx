import { textForRole } from '@device/views/textForRole';
import { StyleSheet, type TextProps as SystemTextProps, type TextStyle } from 'react-native';
import { FONTS, SIZES } from './theme';

// biome-ignore format: a list of numbers
const TEXT_SIZES = [6, 7, 8, 9, 10, 11, 12, 13, 14, 16, 18, 20, 22, 24, 26, 32, 36] as const;
type TextSize = (typeof TEXT_SIZES)[number];

/** Font sizes: `fontType.BC_14` is size 14 of the design, scaled to this screen. */
export const fontType = Object.fromEntries(
  TEXT_SIZES.map((size) => [`BC_${size}`, `FONT_SIZE_${size}`]),
) as { readonly [Size in TextSize as `BC_${Size}`]: `FONT_SIZE_${Size}` };
export type FontType = `FONT_SIZE_${TextSize}`;

const sizeOf: ReadonlyMap<string, number> = new Map(
  TEXT_SIZES.map((size) => [`FONT_SIZE_${size}`, SIZES[`s_${size}`]]),
);

/**
 * Base component for all texts of the platform. Ignores the font size that is set on the phone,
 * because larger texts would break the layouts.
 */
export function Text({ style, ...rest }: SystemTextProps) {
  const SystemText = textForRole(rest);
  return <SystemText allowFontScaling={false} {...rest} style={[styles.base, style]} />;
}

export interface VXTextProps extends SystemTextProps {
  type?: FontType;
  /** Font name from `FONTS`. */
  weight?: string;
  color?: string;
}

/** Text with a size, font and colour. By default it is white, in the regular font. */
export function VXText({ type, weight, color, style, ...rest }: VXTextProps) {
  const ownStyle: TextStyle = { fontFamily: weight || FONTS.regular, color: color || '#fff' };
  const fontSize = sizeOf.get(type ?? '');
  if (fontSize) {
    ownStyle.fontSize = fontSize;
  }
  return <Text {...rest} style={[ownStyle, style]} />;
}

export function VXLinkText(props: VXTextProps) {
  return <VXText accessibilityRole="link" {...props} />;
}

const styles = StyleSheet.create({
  base: { includeFontPadding: false, fontFamily: FONTS.regular },
});
