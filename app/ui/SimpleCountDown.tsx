import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { normalize } from '@platform/core/screen';
import { Fragment, useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { Row } from './layout';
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

const secondsUntil = (endTime: number) => (endTime - TimeSyncUtil.getCurrentTime()) / 1000;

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
  // Each figure keeps its box, so the line stands still while the digits change.
  const figureBox = { minWidth: normalize(Math.ceil(fontSize * 1.33)) };
  return (
    <Row contentGravity="flex-start">
      {prefix ? (
        <Text fontSize={prefixFontSize} weight={fontWeight} color={color}>
          {prefix}
        </Text>
      ) : null}
      {timeFigures(left, bestUnits(left)).map(({ figure, unit }, index) => (
        <Fragment key={unit}>
          <View style={figureBox}>
            <Text {...timerText} textAlign="center">
              {figure}
            </Text>
          </View>
          <Text {...timerText}>{index === 0 ? `${unit} ` : unit}</Text>
        </Fragment>
      ))}
    </Row>
  );
}
