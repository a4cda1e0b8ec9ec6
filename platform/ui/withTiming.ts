// biome-ignore lint/style/noRestrictedImports: only this file may use the library's version
import { type AnimationCallback, withTiming as animate, Easing } from 'react-native-reanimated';

interface Timing {
  duration?: number;
  easing?: (progress: number) => number;
}

/**
 * Animates a shared value to `toValue`. If a frame is late, the library's own `withTiming` can
 * start with a negative progress, and then a growing view appears upside down. This version keeps
 * the progress between 0 and 1.
 */
export function withTiming(
  toValue: number,
  { duration = 300, easing = Easing.inOut(Easing.quad) }: Timing = {},
  onEnd?: AnimationCallback,
): number {
  const clampedEasing = (progress: number) => {
    'worklet';
    return easing(Math.min(1, Math.max(0, progress)));
  };
  return animate(toValue, { duration, easing: clampedEasing }, onEnd);
}
