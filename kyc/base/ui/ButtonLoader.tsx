import Animated from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { useTheme } from '../theme/context';

const SIZE = 20;
const RADIUS = 8;
const LENGTH = 2 * Math.PI * RADIUS;

/** A quarter of a ring that runs round. Takes the colour of the label it stands for. */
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
      style={[{ width: SIZE, height: SIZE }, TURNING]}
    >
      <Svg height={SIZE} viewBox={`0 0 ${SIZE} ${SIZE}`} width={SIZE}>
        <Circle {...ring} opacity={0.2} />
        <Circle {...ring} strokeDasharray={`${LENGTH / 4} ${LENGTH}`} strokeLinecap="round" />
      </Svg>
    </Animated.View>
  );
}

const TURNING = {
  animationName: {
    from: { transform: [{ rotate: '0deg' }] },
    to: { transform: [{ rotate: '360deg' }] },
  },
  animationDuration: 900,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as const;
