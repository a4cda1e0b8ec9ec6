/*
 * Shows the time until a moment on the server's clock as an optional prefix followed by digits.
 * `useTimedValue` supplies the whole seconds that are left, and units and texts are derived from
 * them on each render.
 */
import { FixedWidthDigits } from './FixedWidthDigits';
import { Row } from './layout';
import { secondsUntil } from './secondsUntil';
import { type FontWeight, Text } from './Text';
import { COLORS } from './theme';
import { bestUnits, timeUnitTexts } from './timeUnits';
import { useTimedValue } from './useTimedValue';

interface SimpleCountDownProps {
  /** End of the countdown, in milliseconds on the server's clock. */
  endTime: number;
  fontSize?: number;
  prefixFontSize?: number;
  fontWeight?: FontWeight;
  color?: string;
  timerColor?: string;
  prefix?: string;
}

/** Countdown in the two units that fit best, such as "Starts in 05m 09s". */
export function SimpleCountDown({
  endTime,
  fontSize = 10,
  prefixFontSize = fontSize,
  fontWeight = 'medium',
  color = COLORS.White,
  timerColor = color,
  prefix = 'Starts in ',
}: SimpleCountDownProps) {
  // Rounds down, so 1.9 seconds show as 1, and stays at 0 after the end. `|| 0` replaces NaN,
  // which `Math.max` would pass on to the texts.
  const secondsLeft = useTimedValue(() => Math.max(0, Math.floor(secondsUntil(endTime)) || 0));
  const timerText = { fontSize, weight: fontWeight, color: timerColor } as const;
  return (
    <Row contentGravity="flex-start">
      {prefix ? (
        <Text fontSize={prefixFontSize} weight={fontWeight} color={color}>
          {prefix}
        </Text>
      ) : null}
      <FixedWidthDigits
        {...timerText}
        text={timeUnitTexts(secondsLeft, bestUnits(secondsLeft))
          .map(({ digits, unit }) => `${digits}${unit}`)
          .join(' ')}
      />
    </Row>
  );
}
