import type { TextStyle } from 'react-native';

/** Returns the styles for the vertical position of a text in its line. Browsers don't need them. */
export const textBox = (
  textAlignVertical: TextStyle['textAlignVertical'],
  includeFontPadding: boolean,
): TextStyle => ({ textAlignVertical, includeFontPadding });
