/*
 * Runs one shared value linearly over the indices of the angle list and interpolates the angle
 * from it, so each stretch between two angles takes the same time.
 */
import { withTiming } from '@platform/ui/withTiming';
import { useCallback } from 'react';
import { Easing, interpolate, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

/** Returns a style that rotates a view through these angles whenever `wiggle` is called. */
export function useWiggle(degrees: readonly number[], duration: number) {
  const progress = useSharedValue(0);
  // Three angles give 2, so a `duration` of 200 leaves 100 ms for each stretch.
  const last = degrees.length - 1;
  const wiggle = useCallback(() => {
    // After a run `progress` stays at `last`, so without this reset a second call would not move
    // the view.
    progress.set(0);
    progress.set(withTiming(last, { duration, easing: Easing.linear }));
  }, [progress, last, duration]);
  const style = useAnimatedStyle(() => {
    const steps = degrees.map((_, step) => step);
    return { transform: [{ rotate: `${interpolate(progress.get(), steps, [...degrees])}deg` }] };
  });
  return { style, wiggle };
}
