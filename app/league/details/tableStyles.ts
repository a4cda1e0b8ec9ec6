/*
 * Styles for a table in a bordered panel: a frame, a header with a thin line below it, and evenly
 * spaced rows, with paddings and gaps scaled by `normalize`.
 */
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';

export const tableStyles = StyleSheet.create({
  box: {
    width: '100%',
    paddingHorizontal: normalize(16),
    paddingVertical: normalize(12),
    borderWidth: 1,
    borderRadius: normalize(12),
    borderColor: '#8059C2',
    backgroundColor: PALETTE.panel,
  },
  header: {
    paddingBottom: normalize(6),
    marginBottom: normalize(12),
    borderBottomWidth: 0.5,
    borderColor: 'rgba(226, 212, 240, 0.3)',
  },
  rows: { gap: normalize(24) },
});
