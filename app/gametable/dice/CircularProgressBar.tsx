import { withTiming } from '@platform/ui/withTiming';
import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedProps,
  useSharedValue,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

interface Props {
  /** Milliseconds left, of `maxValue`; the arc empties in just that time. */
  startValue: number;
  maxValue: number;
  isPlaying: boolean;
  radius: number;
  strokeWidth: number;
  color: string;
  trackColor: string;
}

/** An arc that starts at the top and runs out clockwise. */
export function CircularProgressBar({
  startValue,
  maxValue,
  isPlaying,
  radius,
  strokeWidth,
  color,
  trackColor,
}: Props) {
  const left = useSharedValue(startValue);

  useEffect(() => {
    // A paused arc stays as it is, however much time goes by.
    if (isPlaying) {
      left.set(startValue);
      left.set(withTiming(0, { duration: startValue, easing: Easing.linear }));
      return () => cancelAnimation(left);
    }
  }, [left, startValue, isPlaying]);

  const size = 2 * radius;
  const r = radius - strokeWidth / 2;
  const length = 2 * Math.PI * r;
  const arc = useAnimatedProps(() => ({
    strokeDashoffset: length * (1 - Math.min(left.get() / maxValue, 1)),
  }));
  const ring = { cx: radius, cy: radius, r, strokeWidth, fill: 'none' };
  return (
    <Svg width={size} height={size}>
      <Circle {...ring} stroke={trackColor} />
      <AnimatedCircle
        {...ring}
        animatedProps={arc}
        stroke={color}
        strokeLinecap="round"
        strokeDasharray={length}
        transform={`rotate(-90 ${radius} ${radius})`}
      />
    </Svg>
  );
}
