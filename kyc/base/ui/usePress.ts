import { useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** May take its time, and then answers a promise. */
export type PressAction = (event: GestureResponderEvent) => unknown;

/** With `isExclusive`, a press is dropped while the work of the one before is still running. */
export function usePress(onPress: PressAction | undefined, isExclusive: boolean) {
  const [isBusy, setBusy] = useState(false);
  // Two presses can come before the first is drawn.
  const isRunning = useRef(false);
  const press = async (event: GestureResponderEvent) => {
    if (!isExclusive) {
      return onPress?.(event);
    }
    if (isRunning.current) {
      return;
    }
    isRunning.current = true;
    setBusy(true);
    try {
      await onPress?.(event);
    } finally {
      isRunning.current = false;
      setBusy(false);
    }
  };
  return { isBusy, press };
}
