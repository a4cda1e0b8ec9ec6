import { crashReports } from '../services/crashReports';

/** The engine's own, which its type leaves out. */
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
 * From now on, an error that nobody caught is reported and the app goes on, as in a browser. By itself
 * the framework ends all code over it, and an empty screen stays; of a promise it would say nothing.
 */
export function reportUncaughtErrors(): void {
  const tell = ErrorUtils.getGlobalHandler();
  const report = (error: unknown) => {
    crashReports.captureException(error, { from: 'uncaught' });
    // As a slight one, it only goes to the phone's log and to a developer's screen.
    tell(error, false);
  };
  ErrorUtils.setGlobalHandler(report);
  const { HermesInternal }: Engine = globalThis as Engine;
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, error) => report(error),
    onHandled() {},
  });
}
