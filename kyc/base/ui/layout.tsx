/*
 * Draws the themed surfaces that screens are built from: background, framed card and separator.
 * Colours are read from the theme at each render, while sizes are fixed in the style sheet. The
 * caller's `style` comes last in each style array, so it overrides both.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { useTheme } from '../theme/context';
import { responsivePX } from '../theme/responsivePX';

export interface BoxProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Background that fills the screen. */
export function RootContainer({ style, ...rest }: ViewProps) {
  const { background } = useTheme().colors;
  return <View {...rest} style={[styles.root, { backgroundColor: background }, style]} />;
}

/**
 * If the theme has `lGCardProps`, they draw a gradient and `cardBackground` isn't used. Border,
 * corners and padding are the same in both cases, because both use `frame`.
 */
export function Card({ style, children }: BoxProps) {
  const { colors, lGCardProps } = useTheme();
  const frame = [styles.card, { borderColor: colors.stroke }];
  return lGCardProps ? (
    <LinearGradient {...lGCardProps} style={[frame, style]}>
      {children}
    </LinearGradient>
  ) : (
    <View style={[frame, { backgroundColor: colors.cardBackground }, style]}>{children}</View>
  );
}

/** Separator line, as thin as the screen can show it. */
export function Breakline({ style }: { style?: StyleProp<ViewStyle> }) {
  const { stroke } = useTheme().colors;
  return <View style={[styles.line, { backgroundColor: stroke }, style]} />;
}

const styles = StyleSheet.create({
  root: { flex: 1 },
  card: { borderWidth: 1, borderRadius: responsivePX(12), padding: responsivePX(16) },
  line: { width: '100%', height: StyleSheet.hairlineWidth },
});
