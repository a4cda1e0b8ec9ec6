/*
 * Measures the box and the text through their layout events, and derives everything else from the
 * two widths. A text that fits is centred; one that is too wide slides to its end and back without
 * stopping.
 */
import { withTiming } from '@platform/ui/withTiming';
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
} from 'react-native-reanimated';
import { Text } from './Text';

/**
 * Time per pixel rather than per move, so long and short texts move equally fast: 60 pixels take
 * 1.5 s.
 */
const MS_PER_PIXEL = 25;
const PAUSE_MS = 1000;

interface Props {
  text?: string;
  textColor?: string;
  textSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** A line of text. If the text is wider than its box, it moves back and forth. */
export function MarqueeText({ text, textColor, textSize, style }: Props) {
  const [boxWidth, setBoxWidth] = useState(0);
  const [textWidth, setTextWidth] = useState(0);
  const shift = useSharedValue(0);
  // Stays 0 until the box is measured; otherwise the whole text would count as excess.
  const excess = boxWidth > 0 ? Math.max(0, Math.ceil(textWidth - boxWidth)) : 0;
  useEffect(() => {
    if (excess > 0) {
      const timing = { duration: excess * MS_PER_PIXEL, easing: Easing.linear };
      const moveTo = (end: number) => withDelay(PAUSE_MS, withTiming(end, timing));
      // -1 repeats without end. Both moves include their own pause, so the text rests at each end.
      shift.set(withRepeat(withSequence(moveTo(-excess), moveTo(0)), -1));
    }
    // Without this, the old endless movement would go on after the excess changes or the component
    // is removed.
    return () => {
      cancelAnimation(shift);
      shift.set(0);
    };
  }, [excess, shift]);
  const animatedStyle = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }));
  // A box of 100 and a text of 60 give a padding of 20. Text that is too wide gets 0 and starts at
  // the left edge.
  const centringPadding = Math.max(0, boxWidth - textWidth) / 2;
  return (
    <View
      onLayout={({ nativeEvent }) => setBoxWidth(nativeEvent.layout.width)}
      style={[styles.view, style]}
    >
      <Animated.View
        style={[
          styles.line,
          { paddingLeft: centringPadding, opacity: textWidth > 0 ? 1 : 0 },
          animatedStyle,
        ]}
      >
        <Text
          color={textColor}
          fontSize={textSize}
          numberOfLines={1}
          onLayout={({ nativeEvent }) => setTextWidth(nativeEvent.layout.width)}
        >
          {text}
        </Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  // Wider than any text, because phones cut off a text that is wider than its parent.
  line: { flexDirection: 'row', flexShrink: 0, width: 5000 },
});
