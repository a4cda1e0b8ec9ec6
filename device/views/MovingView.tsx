import Animated from 'react-native-reanimated';
import type { MovingViewProps } from './viewAnimation';

/**
 * View with an animation that starts when the view appears. The platform runs the animation without
 * JavaScript, so there can be many at once.
 */
export function MovingView({ movement, style, ...rest }: MovingViewProps) {
  const { keyframes, duration, easing, isEndless } = movement;
  const running = {
    animationName: keyframes,
    animationDuration: duration,
    animationTimingFunction: easing,
    animationIterationCount: isEndless ? ('infinite' as const) : 1,
  };
  return <Animated.View {...rest} style={[style, running]} />;
}
