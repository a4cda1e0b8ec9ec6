import Animated from 'react-native-reanimated';
import type { MovingViewProps } from './movement';

/** Moves by itself from the moment it appears; the platform runs it, so there may be many. */
export function MovingView({ movement, style, ...rest }: MovingViewProps) {
  const { moments, duration, easing, isEndless } = movement;
  const running = {
    animationName: moments,
    animationDuration: duration,
    animationTimingFunction: easing,
    animationIterationCount: isEndless ? ('infinite' as const) : 1,
  };
  return <Animated.View {...rest} style={[style, running]} />;
}
