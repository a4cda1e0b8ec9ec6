import { mixpanelEvent } from '@app/config/analytics';
import { elapsedSince, monotonicNow } from '@device/tools/monotonic';
import { useEffect } from 'react';
import { AppLifecycleEvents } from '../events';

/** Milliseconds since the root container first drew, by mark; `mount` is the time of day of that. */
interface StartTimes {
  mount: number;
  [mark: string]: number | string;
}

export interface StartReport {
  mark(name: string): void;
  times(): StartTimes;
  /** True only for the first call: the start is reported once. */
  finish(routingScreen: string): boolean;
  isFinished(): boolean;
}

export function createStartReport(): StartReport {
  const start = monotonicNow();
  let times: StartTimes = { mount: Date.now() };
  let finished = false;
  const mark = (name: string) => {
    times = { ...times, [name]: elapsedSince(start) };
  };
  return {
    mark,
    times: () => times,
    isFinished: () => finished,
    finish(routingScreen) {
      if (finished) {
        return false;
      }
      finished = true;
      mark('splash_screen_removed');
      times = { ...times, routing_screen: routingScreen };
      return true;
    },
  };
}

interface Progress {
  /** The first screen is there. */
  isStarted: boolean;
  isUserLoggedIn: boolean;
  knowsUpdates: boolean;
}

/** Tells once how long the start took, or that the app went away before its end. */
export function useStartReport(
  report: StartReport,
  { isStarted, isUserLoggedIn, knowsUpdates }: Progress,
): void {
  useEffect(() => {
    if (knowsUpdates) {
      report.mark('fetch_app_update_config');
    }
  }, [knowsUpdates, report]);

  useEffect(() => {
    if (isStarted && report.finish(isUserLoggedIn ? 'Lobby' : 'login')) {
      mixpanelEvent(AppLifecycleEvents.APP_START, report.times());
    }
  }, [isStarted, isUserLoggedIn, report]);

  useEffect(
    () => () => {
      if (!report.isFinished()) {
        mixpanelEvent(AppLifecycleEvents.APP_START_FAIL, report.times());
      }
    },
    [report],
  );
}
