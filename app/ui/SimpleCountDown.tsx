import { TimeSyncUtil } from '@app/lobby/protocol/TimeSyncUtil';
import { normalize } from '@platform/core/screen';
import { Fragment, useEffect, useRef, useState } from 'react';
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

function useSecondsLeft({
  endTime,
  ...handlers
}: Pick<SimpleCountDownProps, 'endTime' | 'onTimerStart' | 'onTimerEnd' | 'onTimerChange'>) {
  const [left, setLeft] = useState(() => secondsUntil(endTime));
  const latest = useRef(handlers);
  useEffect(() => {
    latest.current = handlers;
  });

  useEffect(() => {
    const first = secondsUntil(endTime);
    setLeft(first);
    if (!(first >= 0)) {
      return undefined;
    }
    latest.current.onTimerStart?.();
    const timer = setInterval(() => {
      const now = secondsUntil(endTime);
      setLeft(now);
      if (now < 0) {
        clearInterval(timer);
      }
    }, 1000);
    return () => clearInterval(timer);
  }, [endTime]);

  useEffect(() => {
    if (left < 0) {
      latest.current.onTimerEnd?.();
    }
    latest.current.onTimerChange?.();
  }, [left]);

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
  const left = useSecondsLeft({ endTime, onTimerStart, onTimerEnd, onTimerChange });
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
