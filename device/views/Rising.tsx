import { useEffect, useRef } from 'react';
import { Animated, Easing, type ViewProps } from 'react-native';

const DURATION = 250;
const WAY = 25;

/** A message comes from below and fades in. Light enough for the first screen. */
export function Rising({ style, ...rest }: ViewProps) {
  const part = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const rise = Animated.timing(part, {
      toValue: 1,
      duration: DURATION,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    });
    rise.start();
    return () => rise.stop();
  }, [part]);
  const translateY = part.interpolate({ inputRange: [0, 1], outputRange: [WAY, 0] });
  return (
    <Animated.View {...rest} style={[style, { opacity: part, transform: [{ translateY }] }]} />
  );
}
