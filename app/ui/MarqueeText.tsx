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
} from 'react-native-reanimated';
import { Text } from './Text';

/** Milliseconds for a unit of the screen. */
const PACE = 25;
const REST = 1000;

interface Props {
  text?: string;
  textColor?: string;
  textSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** One line; where it is too long for its place, it moves past. */
export function MarqueeText({ text, textColor, textSize, style }: Props) {
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  const shift = useSharedValue(0);
  const excess = room > 0 ? Math.max(0, Math.ceil(length - room)) : 0;
  useEffect(() => {
    if (excess > 0) {
      const pass = withTiming(-excess, { duration: excess * PACE, easing: Easing.linear });
      shift.set(withRepeat(withDelay(REST, pass), -1, true));
    }
    return () => {
      cancelAnimation(shift);
      shift.set(0);
    };
  }, [excess, shift]);
  const moving = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }));
  const middle = Math.max(0, room - length) / 2;
  return (
    <View
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
      style={[styles.view, style]}
    >
      <Animated.View
        style={[styles.line, { paddingLeft: middle, opacity: length > 0 ? 1 : 0 }, moving]}
      >
        <Text
          color={textColor}
          fontSize={textSize}
          numberOfLines={1}
          onLayout={({ nativeEvent }) => setLength(nativeEvent.layout.width)}
        >
          {text}
        </Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  // Phones cut a text off that is longer than what it lies in.
  line: { flexDirection: 'row', flexShrink: 0, width: 5000 },
});
