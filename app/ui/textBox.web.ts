import type { TextStyle } from 'react-native';

// Browsers centre a line by themselves; asked to, they would shift words inside a sentence.
export const textBox = (
  _textAlignVertical: TextStyle['textAlignVertical'],
  _includeFontPadding: boolean,
): TextStyle => ({});
