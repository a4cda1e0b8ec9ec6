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
  /** Milliseconds until the ring is empty. With `maxValue` left, the ring is full. */
  startValue: number;
  maxValue: number;
  isPlaying: boolean;
  radius: number;
  strokeWidth: number;
  color: string;
  trackColor: string;
}

/** Ring that shrinks towards its top as the time runs out. */
export function CircularProgressBar({
  startValue,
  maxValue,
  isPlaying,
  radius,
  strokeWidth,
  color,
  trackColor,
}: Props) {
  const remaining = useSharedValue(startValue);

  useEffect(() => {
    // When paused, the ring keeps its current length.
    if (isPlaying) {
      remaining.set(startValue);
      remaining.set(withTiming(0, { duration: startValue, easing: Easing.linear }));
      return () => cancelAnimation(remaining);
    }
  }, [remaining, startValue, isPlaying]);

  const size = 2 * radius;
  const r = radius - strokeWidth / 2;
  const length = 2 * Math.PI * r;
  const arc = useAnimatedProps(() => ({
    strokeDashoffset: length * (1 - Math.min(remaining.get() / maxValue, 1)),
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
