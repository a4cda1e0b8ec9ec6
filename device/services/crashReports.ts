/*
 * Passes each crash-report call to `collect` under one channel and returns at once, without
 * learning whether the request succeeds.
 */
import { collect } from './collector';

export interface CrashReportOptions {
  dsn: string;
  environment: string;
  tracingOrigins: readonly string[];
  release: string;
  dist: string;
  enableAutoSessionTracking: boolean;
  tracesSampleRate: number;
  patchGlobalPromise: boolean;
}

const CHANNEL = 'crashReports';

export const crashReports = {
  // Takes `dsn` out, so that it isn't among the collected options.
  start({ dsn: _, ...options }: CrashReportOptions): void {
    collect(CHANNEL, 'start', options);
  },
  setUser(user: { id: string }): void {
    collect(CHANNEL, 'setUser', user);
  },
  captureMessage(message: string): void {
    collect(CHANNEL, 'captureMessage', message);
  },
  captureException(error: unknown, details?: Record<string, unknown>): void {
    // Code can throw any value: 'x' gives the message 'x' and no stack.
    const { message, stack } = error instanceof Error ? error : { message: String(error) };
    collect(CHANNEL, 'captureException', { message, stack, ...details });
  },
};
