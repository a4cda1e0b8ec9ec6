import { mixpanelEvent } from '@app/analytics';
import { useEffect } from 'react';
import type { StartReport } from './startReport';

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
      mixpanelEvent('MPF_APP_START', report.times());
    }
  }, [isStarted, isUserLoggedIn, report]);

  useEffect(
    () => () => {
      if (!report.isFinished()) {
        mixpanelEvent('MPF_APP_START_FAIL', report.times());
      }
    },
    [report],
  );
}
