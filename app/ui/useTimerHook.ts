import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { onAppState } from '@device/phone/appState';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { secondsUntil } from './secondsUntil';
import { splitTime } from './timeUnits';

const TICK_MS = 1000;

export interface TimerOptions {
  pauseTimer?: boolean;
  /** Length in seconds. Ignored if there is a `countDownEndTs`. */
  countDownTime?: number;
  /** End of the countdown, in milliseconds on the server's clock. */
  countDownEndTs?: number;
  /** Called at the end, and then every second until the component is removed. */
  onFinish?: () => void;
  onChange?: (secondsLeft: number) => void;
}

const endTimeOf = (countDownTime = 0, countDownEndTs?: number): number =>
  countDownEndTs || TimeSyncUtil.getCurrentTime() + countDownTime * 1000;

const wholeSecondsUntil = (end: number): number => Math.ceil(Math.max(0, secondsUntil(end)));

/** Counts down on the server's clock, so that all players see the same second. */
export function useTimerHook(options: TimerOptions) {
  const { pauseTimer = false, countDownTime, countDownEndTs, onFinish, onChange } = options;
  const end = useRef(0);
  const pausedAt = useRef<number>(undefined);
  const [until, setUntil] = useState(() =>
    wholeSecondsUntil(endTimeOf(countDownTime, countDownEndTs)),
  );

  useEffect(() => {
    end.current = endTimeOf(countDownTime, countDownEndTs);
    pausedAt.current = undefined;
    setUntil(wholeSecondsUntil(end.current));
  }, [countDownTime, countDownEndTs]);

  const tick = useEffectEvent(() => {
    if (pauseTimer) {
      return;
    }
    const left = wholeSecondsUntil(end.current);
    if (left < 1) {
      onFinish?.();
    } else {
      onChange?.(left);
    }
    setUntil(left);
  });

  useEffect(() => {
    if (pauseTimer) {
      pausedAt.current = TimeSyncUtil.getCurrentTime();
    } else if (pausedAt.current !== undefined) {
      end.current += TimeSyncUtil.getCurrentTime() - pausedAt.current;
      pausedAt.current = undefined;
      tick();
    }
    const timer = setInterval(tick, TICK_MS);
    return () => clearInterval(timer);
  }, [pauseTimer]);

  useEffect(() => onAppState((state) => state === 'active' && tick()), []);

  const getTimeLeft = useCallback((units: string) => splitTime(until, units), [until]);
  return { until, getTimeLeft };
}
