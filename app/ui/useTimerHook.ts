import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { onAppState } from '@device/phone/appState';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { secondsUntil } from './secondsUntil';
import { splitTime } from './timeUnits';

const TICK = 1000;

export interface TimerOptions {
  pauseTimer?: boolean;
  /** Seconds to count; ignored when an end is given. */
  countDownTime?: number;
  /** The end on the server's clock, in milliseconds. */
  countDownEndTs?: number;
  /** Called again each second after the end for as long as the countdown stays. */
  onFinish?: () => void;
  onChange?: (secondsLeft: number) => void;
}

const endOf = (countDownTime = 0, countDownEndTs?: number): number =>
  countDownEndTs || TimeSyncUtil.getCurrentTime() + countDownTime * 1000;

const wholeSecondsUntil = (end: number): number => Math.ceil(Math.max(0, secondsUntil(end)));

/** Counts down on the server's clock, so that all players see the same second. */
export function useTimerHook(options: TimerOptions) {
  const { pauseTimer = false, countDownTime, countDownEndTs, onFinish, onChange } = options;
  const end = useRef(0);
  const pausedAt = useRef<number>(undefined);
  const [until, setUntil] = useState(() => wholeSecondsUntil(endOf(countDownTime, countDownEndTs)));

  useEffect(() => {
    end.current = endOf(countDownTime, countDownEndTs);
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
    const timer = setInterval(tick, TICK);
    return () => clearInterval(timer);
  }, [pauseTimer]);

  useEffect(() => onAppState((state) => state === 'active' && tick()), []);

  const getTimeLeft = useCallback((units: string) => splitTime(until, units), [until]);
  return { until, getTimeLeft };
}
