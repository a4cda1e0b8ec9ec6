import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useState } from 'react';
import { onScreenChange } from './runningGame';
import { type DataEvent, onDataEvent } from './serverData';

/**
 * Returns a function that tells whether the component's screen is the topmost one. Always true for
 * components outside of the navigation's screens, such as dialogs.
 */
export function useVisibility(): () => boolean {
  const screen = use(NavigationContext);
  return () => screen?.isFocused() ?? true;
}

/**
 * Calls `retry` while something has failed to load: when the connection is back, and when another
 * screen opens, because tabs stay mounted and would show their old error again. Also calls it after the
 * events in `reloadAfter`, because the data may have changed.
 *
 * Calls nothing while the player is on another screen. Otherwise the server would get requests for all tabs
 * of all players at once, after an outage or at midnight. So data with `reloadAfter` has to load again at
 * each visit of its screen, too.
 */
export function useRetry(
  hasFailed: boolean,
  retry: () => void,
  reloadAfter: readonly DataEvent[] = [],
): void {
  const isVisible = useVisibility();
  const check = useEffectEvent((event?: DataEvent) => {
    const isOutdated = event !== undefined && reloadAfter.includes(event);
    if ((hasFailed || isOutdated) && isVisible()) {
      retry();
    }
  });
  const [events] = useState(() => new Set<DataEvent>(['online', 'connection', ...reloadAfter]));
  // Each image uses this hook, but only images that have failed need the events.
  const isListening = hasFailed || reloadAfter.length > 0;
  useEffect(() => {
    if (!isListening) {
      return undefined;
    }
    const stopEvents = onDataEvent([...events], (event) => check(event));
    const stopScreens = onScreenChange(() => check());
    return () => {
      stopEvents();
      stopScreens();
    };
  }, [isListening, events]);
}
