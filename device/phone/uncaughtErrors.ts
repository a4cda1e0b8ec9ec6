import { crashReports } from '../services/crashReports';

/** Function of the JavaScript engine that its types leave out. */
interface Engine {
  HermesInternal?: {
    enablePromiseRejectionTracker?(options: {
      allRejections: boolean;
      onUnhandled: (id: number, error: unknown) => void;
      onHandled: () => void;
    }): void;
  };
}

/**
 * From now on, reports uncaught errors and rejected promises, and lets the app continue, as in a
 * browser. Without this React Native stops all code after an uncaught error, which leaves an empty
 * screen, and ignores rejected promises.
 */
export function reportUncaughtErrors(): void {
  const defaultHandler = ErrorUtils.getGlobalHandler();
  const report = (error: unknown) => {
    crashReports.captureException(error, { from: 'uncaught' });
    // `false` means not fatal: the error only appears in the phone's log and on the developer's screen.
    defaultHandler(error, false);
  };
  ErrorUtils.setGlobalHandler(report);
  const { HermesInternal }: Engine = globalThis as Engine;
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, error) => report(error),
    onHandled() {},
  });
}
