import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';

/** Frame around the result of one game. */
export const panelStyles = StyleSheet.create({
  frame: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: normalize(10),
    borderColor: PALETTE.line,
    backgroundColor: 'rgba(55, 36, 84, 0.60)',
  },
});
