import { ROUTE_NAMES } from '@app/config/routes';
import { navigationRef } from '@device/screen/navigation';
import { crashReports } from '@device/services/crashReports';
import { findInAreas } from '@platform/core/area';
import { countNewScreen } from '@platform/core/dialogQueue';
import { getNavigation, navigate } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import { PlatformRoutes, type RouteName, type WithParams } from '@platform/core/routes';
import { showToastMessage } from '@platform/core/utils/messages';
import type { NavigationAction, PartialRoute, Route } from '@react-navigation/native';

export {
  currentRoute,
  getNavigation,
  isRoute,
  navigate,
  openRoute,
  replace as replaceScreen,
} from '@platform/core/navigation';

// The functions in `platform/core/navigation` get the navigation container from this registry.
KivoraPlatform.setNavigationRef(navigationRef);

/** Closes all screens and opens this one instead. */
function resetTo(route: PartialRoute<Route<string>>): void {
  countNewScreen();
  getNavigation()?.resetRoot({ index: 0, routes: [route] });
}

export function resetToScreen<Name extends RouteName>(
  name: Name,
  ...[params]: WithParams<Name>
): void {
  resetTo({ name, params });
}

/**
 * While an update is mandatory, the app has no home screen, only the update and a game that was
 * already running. In that case opens the update and returns true.
 */
function openRequiredUpdate(): boolean {
  const routes = getNavigation()?.getRootState()?.routeNames ?? [];
  if (routes.includes(ROUTE_NAMES.Home) || !routes.includes(PlatformRoutes.APP_UPDATE)) {
    return false;
  }
  resetToScreen(PlatformRoutes.APP_UPDATE);
  return true;
}

export function resetToHome(): void {
  if (!openRequiredUpdate()) {
    resetTo({ name: ROUTE_NAMES.Home });
  }
}

/** Opens the lobby tab. If the home screen is no longer in the stack, creates it. */
export function backToLobby(params?: { tab: 'ONE' | 'TWO' }): void {
  if (openRequiredUpdate()) {
    return;
  }
  const { Home, BottomScreenNavigator, Lobby } = ROUTE_NAMES;
  if (
    getNavigation()
      ?.getRootState()
      ?.routes.some(({ name }) => name === Home)
  ) {
    countNewScreen();
    navigate(Home, { screen: BottomScreenNavigator, params: { screen: Lobby, params } });
    return;
  }
  const tabs = { routes: [{ name: Lobby, params }] };
  const home = { routes: [{ name: BottomScreenNavigator, state: tabs }] };
  resetTo({ name: Home, state: home });
}

/** Message for pages that belong to other systems. */
export const MISSING_PAGE_MESSAGE = 'This page is not part of the app';

/**
 * Called when no navigator can open a screen. Shows a message if a menu row, banner or link leads to
 * a page of another system. Otherwise the player has pressed a button that does nothing, because the
 * screen exists only in another state of the app: reports this fault.
 */
export function showMissingScreenToast({ type, payload }: NavigationAction): void {
  const { name = '' } = (payload ?? {}) as { name?: string };
  if (type !== 'NAVIGATE') {
    return;
  }
  if (!findInAreas('screens', name)) {
    showToastMessage(MISSING_PAGE_MESSAGE);
  } else {
    const error = new Error(`The screen ${name} can't be opened in the current state of the app`);
    console.error(error.message);
    crashReports.captureException(error, { from: 'navigation' });
  }
}
