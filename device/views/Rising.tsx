import { useEffect, useRef } from 'react';
import { Animated, Easing, type ViewProps } from 'react-native';

const DURATION_MS = 250;
const DISTANCE = 25;

/**
 * View that moves up and fades in when it appears. Uses React Native's built-in animations, so that the
 * first screen doesn't need to load the animation library.
 */
export function Rising({ style, ...rest }: ViewProps) {
  const progress = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: 1,
      duration: DURATION_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    });
    animation.start();
    return () => animation.stop();
  }, [progress]);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [DISTANCE, 0] });
  return (
    <Animated.View {...rest} style={[style, { opacity: progress, transform: [{ translateY }] }]} />
  );
}
