import { useEffect } from 'react';
import { createStateHolder } from '../tools/stateHolder';

/** How many alerts and windows of the phone lie over the app. */
export const openWindows = createStateHolder({ count: 0 });

/** For those that aren't drawn by a component. */
export const countWindow = (by: 1 | -1) =>
  openWindows.update({ count: openWindows.get().count + by });

export function useOpenWindow(isOpen = true): void {
  useEffect(() => {
    if (isOpen) {
      countWindow(1);
      return () => countWindow(-1);
    }
  }, [isOpen]);
}
