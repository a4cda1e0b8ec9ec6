import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { timeFigures } from '@app/ui/timeUnits';
import { useTimerHook } from '@app/ui/useTimerHook';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

interface Props {
  /** The units shown, as letters of "HMS". */
  type: string;
  /** Without one each unit is followed by its letter. */
  seperator?: string;
  pauseTimer: boolean;
  /** On the server's clock. */
  gameTimerEndTs: number;
  /** Seconds; counts while no end is known. */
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
  const figures = timeFigures(until, type);
  return (
    <View style={[styles.row, containerStyle]}>
      {figures.map(({ figure, unit }, index) => (
        <Text
          key={unit}
          color={COLORS.Red2}
          style={[textStyle, seperator === undefined && styles.apart]}
        >
          {figure}
          {seperator === undefined ? unit : index < figures.length - 1 && seperator}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' }, apart: { paddingRight: 4 } });
