import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { dataChanged, onDataEvent } from '@platform/core/serverData';
import { useEffect } from 'react';

const HOUR_MS = 3_600_000;
const INDIA_OFFSET_MS = 5.5 * HOUR_MS;
/** A timer until midnight would be wrong after the phone has slept or its clock was corrected. */
const CHECK_INTERVAL_MS = 10_000;

const currentDay = () =>
  Math.floor((TimeSyncUtil.getCurrentTime() + INDIA_OFFSET_MS) / (24 * HOUR_MS));

/**
 * Reports each new day in India, at midnight or when the app returns later. Without a player the
 * server would refuse the requests that follow, and the app would take that for an expired session.
 */
export function useNewDay(isUserLoggedIn: boolean): void {
  useEffect(() => {
    if (!isUserLoggedIn) {
      return;
    }
    let day = currentDay();
    const check = () => {
      const today = currentDay();
      if (today !== day) {
        day = today;
        dataChanged('newDay');
      }
    };
    const timer = setInterval(check, CHECK_INTERVAL_MS);
    const stop = onDataEvent(['connection'], check);
    return () => {
      clearInterval(timer);
      stop();
    };
  }, [isUserLoggedIn]);
}
