import { onHardwareBack } from '@device/screen/hardwareBack';
import { monotonicNow } from '@device/tools/monotonic';

/**
 * Calls `handler` instead of the usual action of the back button, until `remove()` is called.
 * Components use `useBack` instead.
 */
export function handleAndroidBackButton(handler: () => void): { remove(): void } {
  return onHardwareBack(() => {
    handler();
    return true;
  });
}

/**
 * Returns a function that calls `run`, and then ignores further calls until there has been none for
 * `wait` milliseconds. For buttons that must not act twice.
 */
export function debouncedFuntion<Arguments extends unknown[], Result>(
  run: (...values: Arguments) => Result,
  wait = 2000,
): (...values: Arguments) => Result | undefined {
  let lastCall = Number.NEGATIVE_INFINITY;
  let lastResult: Result | undefined;
  return (...values) => {
    const now = monotonicNow();
    const isFirst = now - lastCall >= wait;
    lastCall = now;
    if (isFirst) {
      lastResult = run(...values);
    }
    return lastResult;
  };
}
