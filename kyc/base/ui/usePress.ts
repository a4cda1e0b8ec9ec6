import { useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** May return a promise. The press is then running until the promise settles. */
export type PressAction = (event: GestureResponderEvent) => unknown;

/**
 * Runs `onPress`. With `isExclusive`, further presses are ignored while an earlier one is still
 * running.
 */
export function usePress(onPress: PressAction | undefined, isExclusive: boolean) {
  const [isBusy, setBusy] = useState(false);
  // A ref, because a second press can come before React renders the new state.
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
