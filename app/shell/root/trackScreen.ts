import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { currentRoute } from '@app/navigation/actions';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { PlatformRoutes } from '@platform/core/routes';
import { CleverTapEvents, MixpanelEvents } from '../events';

declare module '@platform/core/eventBus' {
  interface UiEventPayloads {
    SCREEN_CHANGE: { screen: string; isGameTable: boolean };
  }
}

/** Screens whose openings are tracked in both analytics services. */
const PAGE_LOAD_EVENTS = new Map<
  string,
  keyof typeof CleverTapEvents & keyof typeof MixpanelEvents
>([
  [PlatformRoutes.ADD_CASH, 'ADD_CASH_PAGE_LOAD'],
  [PlatformRoutes.MY_WALLET, 'MY_WALLET_PAGE_LOAD'],
  [PlatformRoutes.MY_GAMES, 'MY_GAMES_PAGE_LOAD'],
  [PlatformRoutes.INVITATION, 'REFERRAL_PAGE_LOAD'],
  [PlatformRoutes.EARN_CASH, 'EARN_CASH_PAGE_LOAD'],
]);

/**
 * Returns a function that reports the current screen to the app and to analytics. Repeated calls
 * for the same screen only track the events in `PAGE_LOAD_EVENTS` again.
 */
export function createScreenTracker(): () => void {
  let lastScreen: string | undefined;
  return () => {
    const screen = currentRoute() ?? '';
    if (screen !== lastScreen) {
      const isGameTable = screen === ROUTE_NAMES.GameTable;
      uiEventEmitter.emit(EM_UI_EVENTS.SCREEN_CHANGE, { screen, isGameTable });
      mixpanelEvent(MixpanelEvents.SCREEN_CHANGE, { screen });
      lastScreen = screen;
    }
    routeRelatedEvents(screen);
  };
}

function routeRelatedEvents(screen: string): void {
  const event = PAGE_LOAD_EVENTS.get(screen);
  if (event) {
    mixpanelEvent(MixpanelEvents[event]);
    cleverTapEvent(CleverTapEvents[event]);
  }
}
