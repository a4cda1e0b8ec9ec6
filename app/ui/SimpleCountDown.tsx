import { useEffect, useEffectEvent, useState } from 'react';
import { FixedWidthDigits } from './FixedWidthDigits';
import { Row } from './layout';
import { secondsUntil } from './secondsUntil';
import { type FontWeight, Text } from './Text';
import { COLORS } from './theme';
import { bestUnits, timeUnitTexts } from './timeUnits';

interface SimpleCountDownProps {
  /** End of the countdown, in milliseconds on the server's clock. */
  endTime: number;
  /**
   * Called when the countdown appears, gets a new end or continues after a correction of the clock,
   * unless the end has already passed.
   */
  onTimerStart?: () => void;
  onTimerEnd?: () => void;
  onTimerChange?: () => void;
  fontSize?: number;
  prefixFontSize?: number;
  fontWeight?: FontWeight;
  color?: string;
  timerColor?: string;
  prefix?: string;
}

type Handlers = Pick<SimpleCountDownProps, 'onTimerStart' | 'onTimerEnd' | 'onTimerChange'>;

function useSecondsLeft(
  endTime: number,
  { onTimerStart, onTimerEnd, onTimerChange }: Handlers,
): number {
  const [secondsLeft, setSecondsLeft] = useState(() => secondsUntil(endTime));
  const notifyStart = useEffectEvent(() => onTimerStart?.());
  const notifyChange = useEffectEvent((isOver: boolean) => {
    if (isOver) {
      onTimerEnd?.();
    }
    onTimerChange?.();
  });

  useEffect(() => {
    // Continues after the end, because the clock may be corrected. Then the time goes on.
    let wasOver = true;
    const check = () => {
      const now = Math.max(-1, secondsUntil(endTime));
      setSecondsLeft(now);
      if (wasOver && now >= 0) {
        notifyStart();
      }
      wasOver = !(now >= 0);
    };
    check();
    const timer = setInterval(check, 1000);
    return () => clearInterval(timer);
  }, [endTime]);

  useEffect(() => notifyChange(secondsLeft < 0), [secondsLeft]);

  return Math.max(0, secondsLeft || 0);
}

/** Countdown in the two units that fit best, such as "Starts in 05m 09s". */
export function SimpleCountDown({
  endTime,
  onTimerStart,
  onTimerEnd,
  onTimerChange,
  fontSize = 10,
  prefixFontSize = fontSize,
  fontWeight = 'medium',
  color = COLORS.White,
  timerColor = color,
  prefix = 'Starts in ',
}: SimpleCountDownProps) {
  const secondsLeft = useSecondsLeft(endTime, { onTimerStart, onTimerEnd, onTimerChange });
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
