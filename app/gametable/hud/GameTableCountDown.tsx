import { FixedWidthDigits } from '@app/ui/FixedWidthDigits';
import { COLORS } from '@app/ui/theme';
import { timeUnitTexts } from '@app/ui/timeUnits';
import { useTimerHook } from '@app/ui/useTimerHook';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

interface Props {
  /** The units shown, such as "MS" for minutes and seconds. */
  type: string;
  /** Text between the units. Without it, each unit is followed by its letter. */
  seperator?: string;
  pauseTimer: boolean;
  /** End of the game on the server's clock, or 0 while it is unknown. */
  gameTimerEndTs: number;
  /** Seconds. Counts down from here while the end is unknown. */
  gameDuration: number;
  onChange: (secondsLeft: number) => void;
  onFinish: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function GameTableCountDown({
  type,
  seperator,
  pauseTimer,
  gameTimerEndTs,
  gameDuration,
  onChange,
  onFinish,
  containerStyle,
  textStyle,
}: Props) {
  const { until } = useTimerHook({
    pauseTimer,
    countDownEndTs: gameTimerEndTs,
    countDownTime: gameDuration,
    onChange,
    onFinish,
  });
  const units = timeUnitTexts(until, type);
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
