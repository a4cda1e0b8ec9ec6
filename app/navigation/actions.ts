import { ROUTE_NAMES } from '@app/config/routes';
import { navigationRef } from '@device/screen/navigation';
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

// The platform's own navigation reaches the same container through the registry.
KivoraPlatform.setNavigationRef(navigationRef);

/** Of all screens only this one is left. */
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

/** Who needs an update has no home: from a game that was still running he goes back to the update. */
function leadsToUpdate(): boolean {
  const routes = getNavigation()?.getRootState()?.routeNames ?? [];
  if (routes.includes(ROUTE_NAMES.Home) || !routes.includes(PlatformRoutes.APP_UPDATE)) {
    return false;
  }
  resetToScreen(PlatformRoutes.APP_UPDATE);
  return true;
}

export function resetToHome(): void {
  if (!leadsToUpdate()) {
    resetTo({ name: ROUTE_NAMES.Home });
  }
}

/** Goes to the lobby tab, and builds the home around it when the stack has lost it. */
export function backToLobby(params?: { tab: 'ONE' | 'TWO' }): void {
  if (leadsToUpdate()) {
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

/** Promises nothing: these pages belong to other systems. */
export const NOT_HERE = 'This page is not part of the app';

/** Some menu rows, banners and links lead to pages that lie outside the app. */
export function showMissingScreenToast({ type, payload }: NavigationAction): void {
  const { name = '' } = (payload ?? {}) as { name?: string };
  if (type !== 'NAVIGATE') {
    return;
  }
  if (!findInAreas('screens', name)) {
    showToastMessage(NOT_HERE);
  } else if (__DEV__) {
    console.error(`The screen ${name} is not open to the player now`);
  }
}
