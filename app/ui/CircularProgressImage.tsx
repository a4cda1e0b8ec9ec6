/*
 * Draws a faint full ring and, over it, a yellow arc for the completed share, with the children
 * centred on top. The arc is a single dash as long as the ring, shifted back by the part still
 * open.
 */
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { COLORS } from './theme';

const SIZE = 18;
const STROKE = 2;
/**
 * A stroke lies half inside and half outside its circle. Radius 8 plus 1 just reaches the edge of
 * the 18 unit box.
 */
const RADIUS = (SIZE - STROKE) / 2;
const LENGTH = 2 * Math.PI * RADIUS;

interface Props {
  /** Number of completed steps, out of `total`. */
  input: number;
  total: number;
  children?: ReactNode;
}

/** Ring around its children that shows progress. */
export function CircularProgressImage({ input, total, children }: Props) {
  // A `total` of 0 gives an empty ring instead of a division by zero, and excess input a full one.
  // For 3 of 4, a quarter of `LENGTH` is hidden. The rotation by -90 degrees makes the arc start
  // at the top.
  const done = total > 0 ? Math.min(Math.max(input / total, 0), 1) : 0;
  const ring = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: STROKE, fill: 'none' };
  return (
    <View style={styles.box}>
      <Svg height={normalize(SIZE)} viewBox={`0 0 ${SIZE} ${SIZE}`} width={normalize(SIZE)}>
        <Circle {...ring} stroke="rgba(255, 255, 255, 0.24)" />
        <Circle
          {...ring}
          stroke={COLORS.Yellow2}
          strokeDasharray={[LENGTH, LENGTH]}
          strokeDashoffset={LENGTH * (1 - done)}
          transform={`rotate(-90 ${SIZE / 2} ${SIZE / 2})`}
        />
      </Svg>
      <View style={styles.middle}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: normalize(SIZE), height: normalize(SIZE) },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
