import { navigationRef } from '@kyc/engine/navigation';
import { getNavigation, navigate } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import { screens } from '@platform/core/screenRegister';
import { showToastMessage } from '@platform/core/utils/messages';
import type { NavigationAction } from '@react-navigation/native';
import { ROUTE_NAMES } from '../../config/routes';

export {
  currentRoute,
  getNavigation,
  isRoute,
  navigate,
  replace as replaceScreen,
} from '@platform/core/navigation';

// The platform's own navigation reaches the same container through the registry.
KivoraPlatform.setNavigationRef(navigationRef);

export function resetToScreen(name: string, params?: object): void {
  getNavigation()?.resetRoot({ index: 0, routes: [{ name, params }] });
}

export function resetToHome(): void {
  resetToScreen(ROUTE_NAMES.Home);
}

/** Goes to the lobby tab, and builds the home around it when the stack has lost it. */
export function backToLobby(params?: { tab: 'ONE' | 'TWO' }): void {
  const { Home, BottomScreenNavigator, Lobby } = ROUTE_NAMES;
  if (
    getNavigation()
      ?.getRootState()
      ?.routes.some(({ name }) => name === Home)
  ) {
    navigate(Home, { screen: BottomScreenNavigator, params: { screen: Lobby, params } });
    return;
  }
  const tabs = { routes: [{ name: Lobby, params }] };
  const home = { routes: [{ name: BottomScreenNavigator, state: tabs }] };
  getNavigation()?.resetRoot({ index: 0, routes: [{ name: Home, state: home }] });
}

/** Some menu rows and buttons lead to screens that the app doesn't have yet. */
export function reportMissingScreen({ type, payload }: NavigationAction): void {
  const { name = '' } = (payload ?? {}) as { name?: string };
  if (type === 'NAVIGATE' && !screens.get(name)) {
    showToastMessage('Coming soon');
  }
}
