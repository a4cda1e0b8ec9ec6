import { ROUTE_NAMES } from '@app/config/routes';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { useEffect, useState } from 'react';
import { currentRoute as focusedRoute } from './actions';

/**
 * Kinds of interruptions: in-app notifications and tiles (`NOTIFS`), and popups about an
 * over-the-air update (`CODEPUSH`). The app's configuration lists the screens where each kind is
 * forbidden, and under `DEFAULT` the screens where both are.
 */
type Flow = 'NOTIFS' | 'CODEPUSH';

export function getRestrictedRoutes(flow?: Flow): string[] {
  const routes: Partial<Record<string, readonly string[]>> = ConfigUtils.getRestrictedRoutes();
  return [...(routes.DEFAULT ?? []), ...((flow && routes[flow]) ?? [])];
}

/**
 * Returns whether this kind of interruption is forbidden on the current screen
 * (`isInRestrictedRoute`), and updates the result when another screen opens. Before the first
 * screen opens, the result is true. `currentRoute` is empty until the screen changes for the first
 * time.
 */
export function useRestrictedRoutesHook(flow?: Flow) {
  const [currentRoute, setCurrentRoute] = useState('');
  const [isInRestrictedRoute, setIsInRestrictedRoute] = useState(() => {
    const route = focusedRoute();
    return !route || getRestrictedRoutes(flow).includes(route);
  });
  useEffect(
    () =>
      uiEventEmitter.on(EM_UI_EVENTS.SCREEN_CHANGE, ({ screen }) => {
        setIsInRestrictedRoute(getRestrictedRoutes(flow).includes(screen));
        setCurrentRoute(screen);
      }),
    [flow],
  );
  return { isInRestrictedRoute, currentRoute };
}

/**
 * Returns whether floating tiles must be hidden. They appear only in the lobby, because they would
 * cover buttons on other screens.
 */
export function useIsTileHidden(): boolean {
  const { isInRestrictedRoute, currentRoute } = useRestrictedRoutesHook('NOTIFS');
  const [firstRoute] = useState(focusedRoute);
  return isInRestrictedRoute || (currentRoute || firstRoute) !== ROUTE_NAMES.Lobby;
}
