import { normalize } from '@platform/core/screen';
import type { ViewStyle } from 'react-native';
import { COLORS } from '../theme';

/** The upper edge of every sheet that rises from below. */
export const sheetEdge: ViewStyle = {
  borderTopLeftRadius: normalize(10),
  borderTopRightRadius: normalize(10),
  borderTopWidth: 1,
  borderColor: COLORS.purple7,
};
