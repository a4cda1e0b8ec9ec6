import { useEffect, useEffectEvent } from 'react';
import { onScreenChange } from './runningGame';
import { useDataEvent } from './useDataEvent';

/**
 * Calls `retry` while something has failed to load: when the connection is back, and when another
 * screen opens, because tabs stay mounted and would show their old error again.
 */
export function useRetry(hasFailed: boolean, retry: () => void): void {
  const retryFailed = useEffectEvent(() => {
    if (hasFailed) {
      retry();
    }
  });
  useDataEvent(['online', 'connection'], () => retryFailed());
  useEffect(() => onScreenChange(() => retryFailed()), []);
}
