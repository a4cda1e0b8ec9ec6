import { useSlowPress } from '@platform/ui/touchables';
import { isStillOpen } from './question';

/**
 * Like `useSlowPress`, for a button of the dialog with this `info`: also ignores presses after the
 * dialog has closed.
 */
export function useAsyncPress(
  info: object,
  action: () => unknown,
): [isRunning: boolean, press: () => void] {
  const { isBusy, press } = useSlowPress(action);
  return [isBusy, () => isStillOpen(info) && press()];
}
