/*
 * Formats a number of seconds as red digits, either joined into one text or as a row with one text
 * for each unit. It has no timer, so the parent must pass a new `secondsLeft` for the display to
 * move.
 */
import { FixedWidthDigits } from '@app/ui/FixedWidthDigits';
import { COLORS } from '@app/ui/theme';
import { timeUnitTexts } from '@app/ui/timeUnits';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

interface Props {
  /** The units shown, such as "MS" for minutes and seconds. */
  type: string;
  /** Text between the units. Without it, each unit is followed by its letter. */
  seperator?: string;
  secondsLeft: number;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function GameTableCountDown({
  type,
  seperator,
  secondsLeft,
  containerStyle,
  textStyle,
}: Props) {
  const units = timeUnitTexts(secondsLeft, type);
  // Compared with `undefined` because an empty separator is valid too and joins the digits
  // directly. Digits "01" and "15" with the separator ":" become "01:15".
  if (seperator !== undefined) {
    return (
      <View style={containerStyle}>
        <FixedWidthDigits
          color={COLORS.Red2}
          style={textStyle}
          text={units.map(({ digits }) => digits).join(seperator)}
        />
      </View>
    );
  }
  // The same digits become "01M" and "15S" here. The unit is the key, so `type` must not name a
  // unit twice.
  return (
    <View style={[styles.row, containerStyle]}>
      {units.map(({ digits, unit }) => (
        <FixedWidthDigits
          key={unit}
          color={COLORS.Red2}
          style={textStyle}
          text={`${digits}${unit}`}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 4 } });
