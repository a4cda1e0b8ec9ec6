/*
 * Draws the number supplied by `useUpDownCounter`, followed by a unit text, and calls `onTimerEnd`
 * when the hook reports the end.
 */
import { FixedWidthDigits } from '@app/ui/FixedWidthDigits';
import { Row } from '@app/ui/layout';
import { Text, type TextProps } from '@app/ui/Text';
import { DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { useEffect, useRef } from 'react';
import { useUpDownCounter } from './useUpDownCounter';

interface Props extends Pick<TextProps, 'weight' | 'fontSize' | 'style'> {
  counterValue: number;
  endText?: string;
  textColor?: string;
  onTimerEnd?: () => void;
}

/** Countdown such as "12 secs...". */
export function UpDownCounter({
  counterValue,
  endText = '',
  textColor = DEFAULT_LOBBY_THEME.gameTable.game_timer.text_color,
  onTimerEnd,
  ...text
}: Props) {
  const [left, hasEnded] = useUpDownCounter(counterValue);
  // Holds the callback of the latest render, so that the second effect can depend on `hasEnded`
  // alone. If it depended on `onTimerEnd`, an inline function would be called again at each render
  // after the end.
  const latestCallback = useRef(onTimerEnd);
  useEffect(() => {
    latestCallback.current = onTimerEnd;
  });
  useEffect(() => {
    if (hasEnded) {
      latestCallback.current?.();
    }
  }, [hasEnded]);
  return (
    <Row contentGravity="flex-start">
      <FixedWidthDigits {...text} color={textColor} text={String(left)} />
      <Text {...text} color={textColor}>
        {` ${endText}`}
      </Text>
    </Row>
  );
}
