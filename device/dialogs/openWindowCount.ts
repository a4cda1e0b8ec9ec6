import { useEffect } from 'react';
import { createStateHolder } from '../tools/stateHolder';

/** Number of open modal windows and alerts, including alerts that are still waiting to be shown. */
export const openWindowCount = createStateHolder({ count: 0 });

/** Counts a window that no component renders, such as the system's alert. */
export const countWindow = (by: 1 | -1) =>
  openWindowCount.update({ count: openWindowCount.get().count + by });

export function useOpenWindow(isOpen = true): void {
  useEffect(() => {
    if (isOpen) {
      countWindow(1);
      return () => countWindow(-1);
    }
  }, [isOpen]);
}
