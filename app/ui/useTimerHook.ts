import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { onAppState } from '@device/phone/appState';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { secondsUntil } from './secondsUntil';
import { splitTime } from './timeUnits';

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

/**
 * Returns the milliseconds until the number of seconds left changes. An interval of 1000 ms isn't
 * enough: phones run it up to a frame late each time, so that it skips a second now and then.
 */
const untilNextSecond = (end: number): number => {
  const left = TimeSyncUtil.calculateDiff(end) % 1000;
  return left > 0 ? left : 1000 + left;
};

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
  }, [pauseTimer]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: start again with a new end
  useEffect(() => {
    if (pauseTimer) {
      return;
    }
    let timer: ReturnType<typeof setTimeout>;
    const schedule = () => {
      timer = setTimeout(() => {
        tick();
        schedule();
      }, untilNextSecond(end.current));
    };
    schedule();
    return () => clearTimeout(timer);
  }, [pauseTimer, countDownTime, countDownEndTs]);

  useEffect(() => onAppState((state) => state === 'active' && tick()), []);

  const getTimeLeft = useCallback((units: string) => splitTime(until, units), [until]);
  return { until, getTimeLeft };
}
