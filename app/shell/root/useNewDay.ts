import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { dataChanged, onDataEvent } from '@platform/core/serverData';
import { useEffect } from 'react';

const HOUR_MS = 3_600_000;
const INDIA_OFFSET_MS = 5.5 * HOUR_MS;
/** A timer until midnight would be wrong after the phone has slept or its clock was corrected. */
const CHECK_INTERVAL_MS = 10_000;

/** The requests of all phones are spread over this time after midnight. */
const MAX_DELAY_MS = 60_000;

/**
 * Reports each new day in India, up to a minute after midnight. Without a player the server would refuse the
 * requests that follow, and the app would take that for an expired session.
 */
export function useNewDay(isUserLoggedIn: boolean): void {
  useEffect(() => {
    if (!isUserLoggedIn) {
      return;
    }
    const delay = Math.random() * MAX_DELAY_MS;
    const currentDay = () =>
      Math.floor((TimeSyncUtil.getCurrentTime() + INDIA_OFFSET_MS - delay) / (24 * HOUR_MS));
    let day = currentDay();
    const check = () => {
      const today = currentDay();
      if (today !== day) {
        day = today;
        dataChanged('newDay');
      }
    };
    const timer = setInterval(check, CHECK_INTERVAL_MS);
    // After a new connection, the same data has already been requested.
    const stop = onDataEvent(['connection'], () => {
      day = currentDay();
    });
    return () => {
      clearInterval(timer);
      stop();
    };
  }, [isUserLoggedIn]);
}
