import { useEffect, useRef } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { MARK_OUTLINES } from './marks';

/** The marks in their places on the logo, clockwise. */
const MARKS = [
  { color: '#FFB531', outline: MARK_OUTLINES.star, corner: { top: 0, left: 0 } },
  { color: '#278EF4', outline: MARK_OUTLINES.drop, corner: { top: 0, right: 0 } },
  { color: '#EB0703', outline: MARK_OUTLINES.diamond, corner: { bottom: 0, right: 0 } },
  { color: '#2BC32F', outline: MARK_OUTLINES.clover, corner: { bottom: 0, left: 0 } },
] as const;
const ROUND = 1200;

/**
 * The logo's marks, which light up one after the other. The start needs it for screens that come
 * late, so it does without the animation library, which is a quarter of the start's code.
 */
export function LoadingMarks({ style }: { style?: StyleProp<ViewStyle> }) {
  const time = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const move = { toValue: 1, duration: ROUND, easing: Easing.linear, useNativeDriver: true };
    const rounds = Animated.loop(Animated.timing(time, move));
    rounds.start();
    return () => rounds.stop();
  }, [time]);
  return (
    <View accessibilityLabel="Loading" role="progressbar" style={[styles.marks, style]}>
      {MARKS.map(({ color, outline, corner }, place) => (
        <Animated.View key={color} style={[styles.mark, corner, glow(time, (place + 1) / 4)]}>
          <Svg height="100%" viewBox="0 0 24 24" width="100%">
            <Path d={outline} fill={color} />
          </Svg>
        </Animated.View>
      ))}
    </View>
  );
}

/** Bright when its turn comes, then fading until the next. */
function glow(time: Animated.Value, turn: number) {
  const fadeTo = (least: number) => {
    const meanwhile = least + (1 - least) * turn;
    return time.interpolate({
      inputRange: [0, turn, turn, 1],
      outputRange: [meanwhile, least, 1, meanwhile],
    });
  };
  return { opacity: fadeTo(0.25), transform: [{ scale: fadeTo(0.8) }] };
}

const styles = StyleSheet.create({
  marks: { width: 60, height: 60 },
  mark: { position: 'absolute', width: '46%', height: '46%' },
});
