import { PALETTE } from '@device/views/palette';
import { normalize, SCREEN_HEIGHT } from '@platform/core/screen';
import { StyleSheet } from 'react-native';

/** Styles that all bottom sheets about taxes and withdrawals use. */
export const sheetStyles = StyleSheet.create({
  sheet: {
    maxHeight: SCREEN_HEIGHT - normalize(20),
    padding: normalize(24),
    borderTopWidth: 1,
    borderColor: PALETTE.line,
    borderTopLeftRadius: normalize(12),
    borderTopRightRadius: normalize(12),
    backgroundColor: PALETTE.sheet,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(8),
    marginBottom: normalize(16),
  },
  title: { flex: 1 },
});
