import { mixpanelEvent } from '@app/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { currentRoute } from '@platform/core/navigation';
import { routeRelatedEvents } from './pageLoadEvents';

/** Tells everybody, once a change, which screen the user looks at. */
export function createScreenTracker(): () => void {
  let lastScreen: string | undefined;
  return () => {
    const screen = currentRoute() ?? '';
    if (screen !== lastScreen) {
      const isGameTable = screen === ROUTE_NAMES.GameTable;
      uiEventEmitter.emit(EM_UI_EVENTS.SCREEN_CHANGE, { screen, isGameTable });
      mixpanelEvent('SCREEN_CHANGE', { screen });
      lastScreen = screen;
    }
    routeRelatedEvents();
  };
}
