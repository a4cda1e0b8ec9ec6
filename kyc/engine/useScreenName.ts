import { useLayoutEffect } from 'react';
import { Bootstrap } from './Bootstrap';

/** Says what the user sees now, before any event of the same draw is sent. */
export function useScreenName(name: string, isInFront = true): void {
  useLayoutEffect(() => {
    if (isInFront) {
      Bootstrap.pushScreen(name);
    }
  });
}
