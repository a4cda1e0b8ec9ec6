import { useEffect, useEffectEvent, useState } from 'react';
import { FixedWidthDigits } from './FixedWidthDigits';
import { Row } from './layout';
import { secondsUntil } from './secondsUntil';
import { type FontWeight, Text } from './Text';
import { COLORS } from './theme';
import { bestUnits, timeFigures } from './timeUnits';

interface SimpleCountDownProps {
  /** On the server's clock, in milliseconds. */
  endTime: number;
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
  const [left, setLeft] = useState(() => secondsUntil(endTime));
  const tellStart = useEffectEvent(() => onTimerStart?.());
  const tellChange = useEffectEvent((isOver: boolean) => {
    if (isOver) {
      onTimerEnd?.();
    }
    onTimerChange?.();
  });

  useEffect(() => {
    const first = secondsUntil(endTime);
    setLeft(first);
    if (!(first >= 0)) {
      return undefined;
    }
    tellStart();
    const timer = setInterval(() => {
      const now = secondsUntil(endTime);
      setLeft(now);
      if (now < 0) {
        clearInterval(timer);
      }
    }, 1000);
    return () => clearInterval(timer);
  }, [endTime]);

  useEffect(() => tellChange(left < 0), [left]);

  return Math.max(0, left || 0);
}

/** "Starts in 05m 09s". */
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
  const left = useSecondsLeft(endTime, { onTimerStart, onTimerEnd, onTimerChange });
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
        text={timeFigures(left, bestUnits(left))
          .map(({ figure, unit }) => `${figure}${unit}`)
          .join(' ')}
      />
    </Row>
  );
}
