import type { TextStyle } from 'react-native';

// No styles: browsers already centre text in its line. `textAlignVertical` and `includeFontPadding`
// would shift words that have their own style.
export const textBox = (
  _textAlignVertical: TextStyle['textAlignVertical'],
  _includeFontPadding: boolean,
): TextStyle => ({});
