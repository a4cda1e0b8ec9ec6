/*
 * Draws a faint full ring with a quarter arc over it, and turns both endlessly by a style
 * animation.
 */
import Animated from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { useTheme } from '../theme/context';

const SIZE = 20;
/**
 * With half the stroke width, 1.25, the ring reaches 9.25 from the centre and fits into the 10
 * available.
 */
const RADIUS = 8;
/**
 * About 50.3. The dash is a quarter of it, 12.6, and the gap a whole turn, so just one arc
 * appears.
 */
const CIRCUMFERENCE = 2 * Math.PI * RADIUS;

/** Rotating arc that replaces a button's label. Use the colour of that label. */
export function ButtonLoader({ color }: { color?: string }) {
  const { primaryBtnText } = useTheme().colors;
  const ring = {
    cx: SIZE / 2,
    cy: SIZE / 2,
    r: RADIUS,
    fill: 'none',
    stroke: color ?? primaryBtnText,
    strokeWidth: 2.5,
  };
  return (
    <Animated.View
      accessibilityLabel="Loading"
      accessibilityRole="progressbar"
      style={[{ width: SIZE, height: SIZE }, ROTATION]}
    >
      <Svg height={SIZE} viewBox={`0 0 ${SIZE} ${SIZE}`} width={SIZE}>
        <Circle {...ring} opacity={0.2} />
        <Circle
          {...ring}
          strokeDasharray={`${CIRCUMFERENCE / 4} ${CIRCUMFERENCE}`}
          strokeLinecap="round"
        />
      </Svg>
    </Animated.View>
  );
}

/**
 * Linear timing and equal positions at 0 and 360 degrees hide the restart.
 */
const ROTATION = {
  animationName: {
    from: { transform: [{ rotate: '0deg' }] },
    to: { transform: [{ rotate: '360deg' }] },
  },
  animationDuration: 900,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as const;
