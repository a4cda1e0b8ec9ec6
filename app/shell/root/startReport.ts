import { mixpanelEvent } from '@app/config/analytics';
import { elapsedSince, monotonicNow } from '@device/tools/monotonic';
import { useEffect } from 'react';
import { AppLifecycleEvents } from '../events';

/**
 * Milliseconds from the first render of the root container to each mark. `mount` is the time of
 * that render, in epoch milliseconds.
 */
interface StartTimes {
  mount: number;
  [mark: string]: number | string;
}

export interface StartReport {
  mark(name: string): void;
  times(): StartTimes;
  /**
   * Completes the report. Returns false if it was complete already, because the start is reported
   * only once.
   */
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
  /** True once the first screen is visible. */
  isStarted: boolean;
  isUserLoggedIn: boolean;
  knowsUpdates: boolean;
}

/** Tracks once how long the start took, or that the app closed before it was complete. */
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
