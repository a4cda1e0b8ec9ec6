import { normalize } from '@platform/core/screen';
import type { ViewStyle } from 'react-native';
import { COLORS } from '../theme';

/** Rounded corners and a line at the upper edge of bottom sheets. */
export const sheetEdge: ViewStyle = {
  borderTopLeftRadius: normalize(10),
  borderTopRightRadius: normalize(10),
  borderTopWidth: 1,
  borderColor: COLORS.purple7,
};
