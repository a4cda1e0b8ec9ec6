import { useLayoutEffect } from 'react';
import { Bootstrap } from './Bootstrap';

/**
 * Saves the name of the visible screen for user events. A layout effect, so that events in ordinary
 * effects of the same render already contain the new name.
 */
export function useScreenName(name: string, isInFront = true): void {
  useLayoutEffect(() => {
    if (isInFront) {
      Bootstrap.pushScreen(name);
    }
  });
}
