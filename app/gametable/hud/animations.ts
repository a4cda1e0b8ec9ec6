/*
 * Builds React Native animations with the native driver on by default; that driver can't animate
 * layout properties such as `width` or `top`, for which callers must pass false.
 */
import { Animated, Easing } from 'react-native';

/** Like `AnimatedSpring`, returns an animation that the caller has to start. */
export function AnimatedTiming(
  value: Animated.Value,
  toValue: number,
  duration: number,
  bounce = false,
  useNativeDriver = true,
): Animated.CompositeAnimation {
  // With undefined, React Native uses its default ease-in-out curve.
  const easing = bounce ? Easing.bounce : undefined;
  return Animated.timing(value, { toValue, duration, easing, useNativeDriver });
}

export function AnimatedSpring(
  value: Animated.Value,
  toValue: number,
  useNativeDriver = true,
): Animated.CompositeAnimation {
  return Animated.spring(value, { toValue, useNativeDriver });
}
