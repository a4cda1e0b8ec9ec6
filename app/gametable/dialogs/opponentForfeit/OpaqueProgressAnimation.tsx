import { useEffect, useEffectEvent, useRef } from 'react';
import {
  Animated,
  Easing,
  type EasingFunction,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

interface Props {
  /** Milliseconds. */
  duration: number;
  onProgressEnd: () => void;
  color?: string;
  /** Fills the bar at once, without a call of `onProgressEnd`. */
  endProgressAnimation?: boolean;
  easing?: EasingFunction;
  style?: StyleProp<ViewStyle>;
}

/** Progress bar that darkens its parent from left to right. */
export function OpaqueProgressAnimation({
  duration,
  onProgressEnd,
  color = '#00000088',
  endProgressAnimation = false,
  easing = Easing.linear,
  style,
}: Props) {
  const progress = useRef(new Animated.Value(0)).current;
  const end = useEffectEvent(() => onProgressEnd());
  // An effect event, so that a new `duration` doesn't restart the running animation.
  const begin = useEffectEvent(() => {
    const run = Animated.timing(progress, { toValue: 1, duration, easing, useNativeDriver: true });
    run.start();
    const timer = setTimeout(() => end(), duration);
    return () => {
      run.stop();
      clearTimeout(timer);
    };
  });
  useEffect(() => {
    if (!endProgressAnimation) {
      return begin();
    }
    progress.setValue(1);
  }, [endProgressAnimation, progress]);
  return (
    <View style={[styles.cover, style]}>
      <Animated.View
        style={[styles.bar, { backgroundColor: color, transform: [{ scaleX: progress }] }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  bar: { flex: 1, transformOrigin: 'left' },
});
