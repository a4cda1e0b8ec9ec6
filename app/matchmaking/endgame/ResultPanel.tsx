/*
 * Draws a bordered box with rounded corners and a gradient background around its children, and
 * holds no state.
 */
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface Props {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Dark panel around the texts or the ranks of a result. */
export function ResultPanel({ style, children }: Props) {
  // The caller's style comes last, so it can override the defaults of the panel, such as its
  // margin.
  return (
    <LinearGradient colors={[PALETTE.panelLight, PALETTE.panel]} style={[styles.panel, style]}>
      {children}
    </LinearGradient>
  );
}

/**
 * Hiding the overflow clips children with their own background, such as the highlighted row of
 * PositionTable, to the rounded corners.
 */
const styles = StyleSheet.create({
  panel: {
    marginHorizontal: normalize(16),
    borderRadius: normalize(12),
    borderWidth: 1,
    borderColor: COLORS.purple7,
    overflow: 'hidden',
  },
});
