import { useEffect, useRef } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { MARK_OUTLINES } from './marks';

/** The four marks at their corners of the logo, clockwise. */
const MARKS = [
  { color: '#FFB531', outline: MARK_OUTLINES.star, corner: { top: 0, left: 0 } },
  { color: '#278EF4', outline: MARK_OUTLINES.drop, corner: { top: 0, right: 0 } },
  { color: '#EB0703', outline: MARK_OUTLINES.diamond, corner: { bottom: 0, right: 0 } },
  { color: '#2BC32F', outline: MARK_OUTLINES.clover, corner: { bottom: 0, left: 0 } },
] as const;
const CYCLE_MS = 1200;

/**
 * Loading animation: the marks of the logo light up one after the other. It belongs to the code
 * that loads first, so it uses React Native's own animations and not the large animation library.
 */
export function LoadingMarks({ style }: { style?: StyleProp<ViewStyle> }) {
  const time = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const move = { toValue: 1, duration: CYCLE_MS, easing: Easing.linear, useNativeDriver: true };
    const animation = Animated.loop(Animated.timing(time, move));
    animation.start();
    return () => animation.stop();
  }, [time]);
  return (
    <View accessibilityLabel="Loading" role="progressbar" style={[styles.marks, style]}>
      {MARKS.map(({ color, outline, corner }, index) => (
        <Animated.View key={color} style={[styles.mark, corner, glow(time, (index + 1) / 4)]}>
          <Svg height="100%" viewBox="0 0 24 24" width="100%">
            <Path d={outline} fill={color} />
          </Svg>
        </Animated.View>
      ))}
    </View>
  );
}

/**
 * Returns a style that is brightest at `peak` (between 0 and 1 in each cycle), then fades until the
 * next peak.
 */
function glow(time: Animated.Value, peak: number) {
  const fadeTo = (lowest: number) => {
    const atCycleEnd = lowest + (1 - lowest) * peak;
    return time.interpolate({
      inputRange: [0, peak, peak, 1],
      outputRange: [atCycleEnd, lowest, 1, atCycleEnd],
    });
  };
  return { opacity: fadeTo(0.25), transform: [{ scale: fadeTo(0.8) }] };
}

const styles = StyleSheet.create({
  marks: { width: 60, height: 60 },
  mark: { position: 'absolute', width: '46%', height: '46%' },
});
