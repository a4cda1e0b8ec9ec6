/*
 * Holds boxes that go beyond a plain row or column: two with a gradient and one with an absolute
 * position. `GradientBorder` and `GradientRow` both draw an Expo `LinearGradient`, the first as a
 * frame around its children and the second as their background. `GradientRow` takes its layout
 * from `boxStyle`, so its props mean the same as those of `Row`.
 */
import { normalize } from '@platform/core/screen';
import { LinearGradient, type LinearGradientPoint } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type BoxProps, boxStyle } from './layout';
import { COLORS } from './theme';

/**
 * The tuple makes the compiler reject a gradient with fewer than two colours.
 */
export type GradientColors = readonly [string, string, ...string[]];

interface GradientBorderProps {
  borderRadius?: number;
  gradColor?: GradientColors;
  borderWidth?: number;
  /**
   * Needs one position between 0 and 1 for each colour. The default fits two colours, so a longer
   * `gradColor` needs its own list.
   */
  locations?: readonly [number, number, ...number[]];
  /**
   * Direction of the gradient in degrees, as in CSS. Only 0 differs: it means from top to bottom.
   */
  angle?: number;
  disableBorder?: boolean;
  children?: ReactNode;
}

/**
 * Returns where a gradient starts and ends in its box. As in CSS, 0 degrees run from bottom to top.
 */
export function gradientLine(angle: number): {
  start: LinearGradientPoint;
  end: LinearGradientPoint;
} {
  // Points are fractions of the box, with y growing downwards. For 90 degrees, x is 0.5 and y is
  // 0, so the line runs from (0, 0.5) to (1, 0.5), left to right.
  const radians = (angle * Math.PI) / 180;
  const x = Math.sin(radians) / 2;
  const y = Math.cos(radians) / 2;
  return { start: { x: 0.5 - x, y: 0.5 + y }, end: { x: 0.5 + x, y: 0.5 - y } };
}

/**
 * The gradient fills the whole box, and the padding leaves a strip of it visible as the border.
 * Children need an opaque background of their own, or the gradient shows through them.
 */
export function GradientBorder({
  borderRadius = 0,
  gradColor = [COLORS.White, COLORS.White],
  borderWidth = normalize(1),
  locations = [0, 1],
  angle = 0,
  disableBorder = false,
  children,
}: GradientBorderProps) {
  // Drops the wrapper along with its padding. Switching this on a mounted border therefore changes
  // the size and remounts the children.
  if (disableBorder) {
    return children;
  }
  return (
    <LinearGradient
      colors={gradColor}
      locations={locations}
      {...(angle ? gradientLine(angle) : undefined)}
      style={{ borderRadius, padding: borderWidth }}
    >
      {children}
    </LinearGradient>
  );
}

interface GradientRowProps extends Omit<BoxProps, 'backgroundColor'> {
  colors: GradientColors;
  start?: LinearGradientPoint;
  end?: LinearGradientPoint;
}

export function GradientRow({
  colors,
  start,
  end,
  gravity = 'center',
  contentGravity = 'space-between',
  style,
  children,
  ...options
}: GradientRowProps) {
  const box = boxStyle({ gravity, contentGravity, ...options });
  return (
    <LinearGradient colors={colors} start={start} end={end} style={[styles.row, box, style]}>
      {children}
    </LinearGradient>
  );
}

interface AbsoluteViewProps {
  top?: number;
  left?: number;
  right?: number;
  bottom?: number;
  padding?: number;
  margin?: number;
  alignSelf?: ViewStyle['alignSelf'];
  direction?: ViewStyle['flexDirection'];
  gravity?: ViewStyle['alignItems'];
  contentGravity?: ViewStyle['justifyContent'];
  fillWidth?: boolean;
  fillHeight?: boolean;
  pointerEvents?: ViewStyle['pointerEvents'];
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Column with an absolute position in its parent. */
export function AbsoluteView({
  top,
  left,
  right,
  bottom,
  padding,
  margin,
  alignSelf,
  direction,
  gravity = 'stretch',
  contentGravity = 'flex-start',
  fillWidth,
  fillHeight,
  pointerEvents,
  style,
  children,
}: AbsoluteViewProps) {
  // Goes after `style` in the array below, so whatever is set here wins over the caller's style.
  const viewStyle: ViewStyle = {
    position: 'absolute',
    alignItems: gravity,
    justifyContent: contentGravity,
  };
  const optional = { top, left, right, bottom, padding, margin, alignSelf, pointerEvents };
  // Copies just the values that are set, because an undefined entry would erase the one from
  // `style`. A 0 counts as not set.
  for (const [key, value] of Object.entries(optional)) {
    if (value) {
      Object.assign(viewStyle, { [key]: value });
    }
  }
  if (direction) {
    viewStyle.flexDirection = direction;
  }
  if (fillWidth) {
    viewStyle.width = '100%';
  }
  if (fillHeight) {
    viewStyle.height = '100%';
  }
  return <View style={[style, viewStyle]}>{children}</View>;
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
