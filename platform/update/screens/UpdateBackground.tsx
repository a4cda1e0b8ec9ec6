/*
 * Paints a soft light behind a scrollable column that holds the children. The SVG is positioned
 * absolutely and comes first, so it takes no space in the layout and the column lies over it.
 */
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Svg, { RadialGradient, Rect, Stop } from 'react-native-svg';

/** Background of both update screens. */
export function UpdateBackground({ children }: { children?: ReactNode }) {
  // The gradient fades to zero opacity, which lets the screen colour show through. Its `id` must
  // match the `url(#light)` of the rectangle.
  return (
    <View style={styles.screen}>
      <Svg height="100%" style={[styles.light]} width="100%">
        <RadialGradient cx="50%" cy="19%" id="light" r="46%">
          <Stop offset="0" stopColor="#4A2784" stopOpacity={0.85} />
          <Stop offset="1" stopColor={PALETTE.background} stopOpacity={0} />
        </RadialGradient>
        <Rect fill="url(#light)" height="100%" width="100%" />
      </Svg>
      <ScrollView contentContainerStyle={styles.column}>{children}</ScrollView>
    </View>
  );
}

/**
 * `flexGrow` stretches the column to the screen height, so short content is centred and longer
 * content scrolls.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.BG },
  light: { position: 'absolute' },
  column: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: normalize(16),
    paddingHorizontal: normalize(26),
  },
});
