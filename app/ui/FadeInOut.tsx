/*
 * Fades its children in from transparent to opaque, on mount and after each change of the watched
 * value.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { Animated } from 'react-native';

interface FadeInOutProps {
  /** When this value changes, the children fade in again. */
  changingValue?: unknown;
  duration?: number;
  delay?: number;
  skipInitAnimation?: boolean;
  children?: ReactNode;
}

export function FadeInOut({
  changingValue,
  duration = 1000,
  delay = 0,
  skipInitAnimation = false,
  children,
}: FadeInOutProps) {
  const opacity = useRef(new Animated.Value(skipInitAnimation ? 1 : 0)).current;
  // A ref, because clearing it must not cause a render. It skips just the first run of the effect;
  // later changes fade as usual.
  const skipNext = useRef(skipInitAnimation);
  // biome-ignore lint/correctness/useExhaustiveDependencies(changingValue): starts the fade
  useEffect(() => {
    if (skipNext.current) {
      skipNext.current = false;
      return undefined;
    }
    // Back to transparent at once, so the new content is hidden during the delay too.
    opacity.setValue(0);
    const fade = Animated.timing(opacity, { toValue: 1, duration, delay, useNativeDriver: true });
    fade.start();
    return () => fade.stop();
  }, [changingValue, duration, delay, opacity]);
  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
}
