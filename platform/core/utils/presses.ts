import { onHardwareBack } from '@device/screen/hardwareBack';
import { monotonicNow } from '@device/tools/monotonic';

/**
 * The press counts as handled. `remove()` of the answer ends it. Components have `useBack` for that.
 */
export function handleAndroidBackButton(handler: () => void): { remove(): void } {
  return onHardwareBack(() => {
    handler();
    return true;
  });
}

/**
 * Runs the first of several quick calls and drops those that follow it, until `wait` passes
 * without any: for buttons that must not act twice.
 */
export function debouncedFuntion<Arguments extends unknown[], Result>(
  run: (...values: Arguments) => Result,
  wait = 2000,
): (...values: Arguments) => Result | undefined {
  let lastCall = Number.NEGATIVE_INFINITY;
  let lastResult: Result | undefined;
  return (...values) => {
    const now = monotonicNow();
    const quiet = now - lastCall >= wait;
    lastCall = now;
    if (quiet) {
      lastResult = run(...values);
    }
    return lastResult;
  };
}
