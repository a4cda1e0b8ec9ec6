/*
 * Shows a number as a row of columns, one for each digit, that roll from the previous number to
 * the current one. Each column first draws its old digit to measure the height, then replaces it
 * with a strip of digits behind a window one digit high. An effect moves the strip by whole digit
 * heights, so nothing can roll before the measurement.
 */
import { ReadAs } from '@device/views/ReadAs';
import { normalize } from '@platform/core/screen';
import { withTiming } from '@platform/ui/withTiming';
import { memo, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
} from 'react-native-reanimated';
import { digitColumns, rollCells } from './digitRoll';
import { Text } from './Text';
import { COLORS } from './theme';

/**
 * The direction also selects which of the two colours is used.
 */
interface RollProps {
  /** Whether the digits roll upwards (7, 8, 9, 0 …) or downwards. */
  animateUp?: boolean;
  upAnimColor?: string;
  downAnimColor?: string;
  animDelay?: number;
  duration?: number;
  fontStyle?: TextStyle;
}

interface NumberProps extends RollProps {
  prevNumber: number;
  currNumber: number;
  containerStyle?: StyleProp<ViewStyle>;
  prefix?: string;
}

/**
 * Kept outside the component so that its identity never changes. A new object on each render would
 * make the memoized digits render again.
 */
const DEFAULT_FONT: TextStyle = { fontSize: normalize(28), fontWeight: '700', textAlign: 'center' };

/** Number whose digits roll to their new values, as in a mechanical counter. */
export const NumberScrollAnimation = memo(function NumberScrollAnimation({
  prevNumber,
  currNumber,
  animateUp = true,
  upAnimColor = COLORS.Red3,
  downAnimColor = COLORS.Green1,
  animDelay = 200,
  duration = 2000,
  fontStyle = DEFAULT_FONT,
  containerStyle,
  prefix,
}: NumberProps) {
  const color = animateUp ? upAnimColor : downAnimColor;
  // Screen readers get the final number as one text, rather than the digits of the strips.
  return (
    <ReadAs text={`${prefix ?? ''}${currNumber}`} style={[styles.row, containerStyle]}>
      {prefix ? (
        <Text color={color} style={fontStyle}>
          {prefix}
        </Text>
      ) : null}
      {digitColumns(prevNumber, currNumber).map(({ from, to, place }) => (
        <DigitScrollAnimation
          key={place}
          startNum={from}
          endNum={to}
          {...{ animateUp, color, animDelay, duration, fontStyle }}
        />
      ))}
    </ReadAs>
  );
});

/**
 * 0 to 9 twice, so that a roll can pass from 9 to 0 without a jump: cell 12 shows 12 % 10 = 2, and
 * a roll from 7 up to 2 fits into cells 7 to 12.
 */
const STRIP_CELLS = Array.from({ length: 20 }, (_, cell) => cell);

interface DigitProps extends Required<Pick<RollProps, 'animateUp' | 'animDelay' | 'duration'>> {
  startNum: number;
  endNum: number;
  color: string;
  fontStyle: TextStyle;
}

const DigitScrollAnimation = memo(function DigitScrollAnimation({
  startNum,
  endNum,
  animateUp,
  animDelay,
  duration,
  color,
  fontStyle,
}: DigitProps) {
  // 0 means that the height hasn't been measured yet.
  const [height, setHeight] = useState(0);
  const offset = useSharedValue(0);

  useEffect(() => {
    const cells = rollCells({ from: startNum, to: endNum }, animateUp);
    // Puts the strip at the old digit first, without animation. With a height of 30, cell 7 is at
    // -210, and a roll to cell 12 ends at -360.
    offset.set(-cells.from * height);
    // Equal cells need no movement. The effect runs again when the height arrives, as it is one of
    // the dependencies.
    if (height && cells.from !== cells.to) {
      const timing = { duration, easing: Easing.inOut(Easing.exp) };
      offset.set(withDelay(animDelay, withTiming(-cells.to * height, timing)));
    }
    return () => cancelAnimation(offset);
  }, [startNum, endNum, animateUp, animDelay, duration, height, offset]);

  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
  const renderDigit = (digit: number) => (
    <Text color={color} style={fontStyle}>
      {digit}
    </Text>
  );
  // In proportion to the font size, so every digit takes the same space: a size of 20 gives 13.
  const width = 0.65 * (fontStyle.fontSize ?? normalize(28));
  if (!height) {
    return (
      <View style={{ width }} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        {renderDigit(startNum)}
      </View>
    );
  }
  // The window clips the strip to a single cell. Each cell gets the measured height, which the
  // offsets rely on.
  return (
    <View style={[styles.window, { height, width }]}>
      <Animated.View style={slide}>
        {STRIP_CELLS.map((cell) => (
          <View key={cell} style={[styles.cell, { height }]}>
            {renderDigit(cell % 10)}
          </View>
        ))}
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  window: { overflow: 'hidden' },
  cell: { justifyContent: 'flex-end', alignItems: 'center' },
});
