import type { TextStyle } from 'react-native';

// Browsers centre a text in its line without any style. With these, words with a style of their own
// would be higher or lower than the rest of the sentence.
export const textBox = (
  _textAlignVertical: TextStyle['textAlignVertical'],
  _includeFontPadding: boolean,
): TextStyle => ({});
