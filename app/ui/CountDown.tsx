/*
 * Shows the time that is left as a row of number and unit pairs. The timer hook supplies the
 * remaining time, which is split into texts for the chosen units, and each text is drawn with
 * digits of equal width.
 */
import { normalize } from '@platform/core/screen';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { FixedWidthDigits } from './FixedWidthDigits';
import { Row } from './layout';
import type { FontWeight } from './Text';
import { COLORS } from './theme';
import { narrowUnits, timeUnitTexts } from './timeUnits';
import { type TimerOptions, useTimerHook } from './useTimerHook';

interface CountDownProps extends TimerOptions {
  /** Largest units: letters of "DHMS" (days, hours, minutes, seconds). */
  type: string;
  /** Switches to smaller units as the end comes closer. */
  isDynamic?: boolean;
  color?: string;
  fontSize?: number;
  weight?: FontWeight;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

export function CountDown({
  type,
  isDynamic = false,
  color = COLORS.Red2,
  fontSize = 12,
  weight,
  textStyle,
  containerStyle,
  ...timer
}: CountDownProps) {
  // Props that aren't named above go to the timer hook, so a new display prop must be named there
  // to stay out of the timer's options.
  const { until } = useTimerHook(timer);
  // Worked out again on each render, so the units can change while the timer runs.
  const units = isDynamic ? narrowUnits(until, type) : type;
  return (
    <Row contentGravity="flex-start" gap={normalize(3)} style={containerStyle}>
      {timeUnitTexts(until, units).map(({ digits, unit }) => (
        <FixedWidthDigits
          key={unit}
          color={color}
          fontSize={fontSize}
          style={textStyle}
          text={`${digits}${unit}`}
          weight={weight}
        />
      ))}
    </Row>
  );
}
