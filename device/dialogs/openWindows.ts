import { useEffect } from 'react';
import { createStateHolder } from '../tools/stateHolder';

/** How many alerts and windows of the phone lie over the app. */
export const openWindows = createStateHolder({ count: 0 });

const change = (by: number) => openWindows.update({ count: openWindows.get().count + by });

export function useOpenWindow(isOpen = true): void {
  useEffect(() => {
    if (isOpen) {
      change(1);
      return () => change(-1);
    }
  }, [isOpen]);
}
