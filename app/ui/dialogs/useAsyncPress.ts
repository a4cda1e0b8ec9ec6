import { useRef, useState } from 'react';
import { isStillOpen } from './question';

/**
 * Handles presses on a dialog's button that starts a slow `action`, such as a server call. Returns
 * whether the action is running, and the handler for `onPress`. Ignores presses while the action is
 * running or after the dialog with this `info` has closed.
 */
export function useAsyncPress(
  info: object,
  action: () => unknown,
): [isRunning: boolean, press: () => Promise<void>] {
  const [isRunning, setIsRunning] = useState(false);
  const isBusy = useRef(false);
  const press = async () => {
    if (isBusy.current || !isStillOpen(info)) {
      return;
    }
    isBusy.current = true;
    setIsRunning(true);
    try {
      await action();
    } finally {
      isBusy.current = false;
      setIsRunning(false);
    }
  };
  return [isRunning, press];
}
