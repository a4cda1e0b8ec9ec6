/*
 * Moves values with React Native's native driver: a spring that follows a number, and a fade that
 * runs once when its content mounts. Both keep a single `Animated.Value` across renders, start in
 * an effect and stop in its cleanup. Their callbacks go through `useEffectEvent`, so a new
 * callback doesn't restart the motion.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

interface Spring {
  stiffness: number;
  mass?: number;
  /** Initial value. By default the first `target`. */
  from?: number;
  onArrival?: () => void;
}

/** Returns a value that moves to `target` with a spring animation, each time `target` changes. */
export function useSpring(
  target: number,
  { stiffness, mass = 1, from = target, onArrival }: Spring,
): Animated.Value {
  // `from` counts only on the first render. Later targets start from wherever the value is.
  const value = useRef(new Animated.Value(from)).current;
  const handleArrival = useEffectEvent(() => onArrival?.());
  useEffect(() => {
    const move = Animated.spring(value, {
      toValue: target,
      stiffness,
      mass,
      damping: 12,
      restDisplacementThreshold: 0.5,
      restSpeedThreshold: 5,
      useNativeDriver: true,
    });
    // `finished` is false after `stop`, so a spring interrupted by a new target or an unmount
    // reports no arrival.
    move.start(({ finished }) => finished && handleArrival());
    return () => move.stop();
  }, [value, target, stiffness, mass]);
  return value;
}

interface AppearingProps {
  onEnd?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function FadeIn({ onEnd, style, children }: AppearingProps) {
  const opacity = useRef(new Animated.Value(0)).current;
  const handleEnd = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: 1, duration: 500, useNativeDriver: true });
    fade.start(({ finished }) => finished && handleEnd());
    return () => fade.stop();
  }, [opacity]);
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
}
