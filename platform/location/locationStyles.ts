/*
 * Holds styles for a centred title and description, a bordered box and a button. Box and button
 * stretch across their parent. The sizes pass through `normalize`, except the border's width,
 * which stays 1.
 */
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';

export const locationStyles = StyleSheet.create({
  title: { marginTop: normalize(20), textAlign: 'center', lineHeight: normalize(24) },
  description: {
    marginTop: normalize(8),
    color: PALETTE.quiet,
    textAlign: 'center',
    lineHeight: normalize(18),
  },
  box: {
    alignSelf: 'stretch',
    marginTop: normalize(16),
    padding: normalize(16),
    borderWidth: 1,
    borderColor: PALETTE.line,
    borderRadius: normalize(10),
    backgroundColor: PALETTE.panel,
  },
  button: { alignSelf: 'stretch', marginTop: normalize(20) },
});
