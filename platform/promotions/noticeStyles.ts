import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';

/** Styles for dark cards with a message and one button. */
export const noticeStyles = StyleSheet.create({
  sheet: {
    padding: normalize(24),
    borderTopWidth: 1,
    borderColor: PALETTE.line,
    borderTopLeftRadius: normalize(10),
    borderTopRightRadius: normalize(10),
    backgroundColor: PALETTE.sheet,
  },
  picture: {
    alignSelf: 'center',
    width: normalize(120),
    height: normalize(96),
    resizeMode: 'contain',
  },
  title: { marginTop: normalize(12), textAlign: 'center' },
  text: {
    marginTop: normalize(12),
    marginBottom: normalize(20),
    textAlign: 'center',
    lineHeight: normalize(21),
  },
});
