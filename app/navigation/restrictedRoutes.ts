import { ROUTE_NAMES } from '@app/config/routes';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { useEffect, useState } from 'react';
import { currentRoute as focusedRoute } from './actions';

/** What must wait on some screens besides those where everything waits. */
type Flow = 'NOTIFS' | 'CODEPUSH';

export function getRestrictedRoutes(flow?: Flow): string[] {
  const routes: Partial<Record<string, readonly string[]>> = ConfigUtils.getRestrictedRoutes();
  return [...(routes.DEFAULT ?? []), ...((flow && routes[flow]) ?? [])];
}

/** Restricted, too, as long as no screen is open. */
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

/** Tiles float over the lobby alone: on any other screen they would lie on its buttons. */
export function useIsTileHeldBack(): boolean {
  const { isInRestrictedRoute, currentRoute } = useRestrictedRoutesHook('NOTIFS');
  const [firstRoute] = useState(focusedRoute);
  return isInRestrictedRoute || (currentRoute || firstRoute) !== ROUTE_NAMES.Lobby;
}
