/*
 * Sends a page-load event to both analytics services when the current route is in a fixed table.
 * The table holds keys instead of events, because each service has its own event under the same
 * key.
 */
import { cleverTapEvent, mixpanelEvent } from '@app/analytics';
import { CleverTapEvents, MixpanelEvents } from '@app/analyticsEvents';
import { currentRoute } from '@platform/core/navigation';
import { PlatformRoutes } from '@platform/core/routes';

const PAGE_LOAD_EVENTS = {
  [PlatformRoutes.ADD_CASH]: 'ADD_CASH_PAGE_LOAD',
  [PlatformRoutes.MY_WALLET]: 'MY_WALLET_PAGE_LOAD',
  [PlatformRoutes.MY_GAMES]: 'MY_GAMES_PAGE_LOAD',
  [PlatformRoutes.INVITATION]: 'REFERRAL_PAGE_LOAD',
  [PlatformRoutes.EARN_CASH]: 'EARN_CASH_PAGE_LOAD',
} as const;

function hasPageLoadEvent(route: string): route is keyof typeof PAGE_LOAD_EVENTS {
  return route in PAGE_LOAD_EVENTS;
}

/** Tells both analytics systems of the screens that they count. */
export function routeRelatedEvents(): void {
  // The last route isn't remembered, so a second call on the same screen tracks it again.
  const route = currentRoute() ?? '';
  if (hasPageLoadEvent(route)) {
    mixpanelEvent(MixpanelEvents[PAGE_LOAD_EVENTS[route]]);
    cleverTapEvent(CleverTapEvents[PAGE_LOAD_EVENTS[route]]);
  }
}
