// biome-ignore lint/style/noRestrictedImports: the one place that mends it
import { type AnimationCallback, Easing, withTiming as move } from 'react-native-reanimated';

interface Timing {
  duration?: number;
  easing?: (part: number) => number;
}

/**
 * Moves a shared value in a time. After a late frame the library's own movement starts before its
 * beginning, which turns a growing thing upside down; this one stays between its ends.
 */
export function withTiming(
  toValue: number,
  { duration = 300, easing = Easing.inOut(Easing.quad) }: Timing = {},
  onEnd?: AnimationCallback,
): number {
  const within = (part: number) => {
    'worklet';
    return easing(Math.min(1, Math.max(0, part)));
  };
  return move(toValue, { duration, easing: within }, onEnd);
}
