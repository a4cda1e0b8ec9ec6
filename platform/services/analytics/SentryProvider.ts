/*
 * Starts crash reporting and gives it the player's id, without other personal details; the sample
 * rate of 0.01 traces about one in a hundred transactions.
 */
import { crashReports } from '@device/services/crashReports';

export const SentryProvider = {
  init(
    dsn: string,
    environment: string,
    tracingOrigins: readonly string[],
    release: string,
    dist: string,
  ): void {
    crashReports.start({
      dsn,
      environment,
      tracingOrigins,
      release,
      dist,
      enableAutoSessionTracking: true,
      tracesSampleRate: 0.01,
      patchGlobalPromise: false,
    });
  },

  setUser(id: string): void {
    crashReports.setUser({ id });
  },
};
