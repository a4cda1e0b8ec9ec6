import type { TextStyle } from 'react-native';

/** How a text sits in its line box; only phones need to be told. */
export const textBox = (
  textAlignVertical: TextStyle['textAlignVertical'],
  includeFontPadding: boolean,
): TextStyle => ({ textAlignVertical, includeFontPadding });
