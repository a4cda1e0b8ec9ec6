import { ROUTE_NAMES } from '@app/config/routes';
import { GAME_ID } from '@app/gametable/protocol/vocabulary';
import { fetchGameDetail } from '@app/lobby/protocol/battles';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { PlatformRoutes } from '@platform/core/routes';
import { screens } from '@platform/core/screenRegister';
import { noop } from '@platform/core/store';
import { loadScreen } from './LazyScreen';

function loadScreens(routes: readonly string[]): void {
  for (const route of routes) {
    const entry = screens.get(route);
    if (entry) {
      // What fails now is tried again when the screen opens.
      loadScreen(entry).catch(noop);
    }
  }
}

/** Fetches what the first screen needs while the app finds out whether somebody is signed in. */
export async function loadFirstScreen(): Promise<void> {
  if (await AsyncStorageProvider.getUserId()) {
    loadScreens([ROUTE_NAMES.Home, ROUTE_NAMES.Lobby]);
    void fetchGameDetail(GAME_ID.RARA);
  } else {
    loadScreens([PlatformRoutes.LOGIN]);
  }
}

/** Fetches the code of what opens next while the player looks at the first screen. */
export function loadNextScreens(isSignedIn: boolean): void {
  loadScreens(
    isSignedIn
      ? [ROUTE_NAMES.GameSearch, ROUTE_NAMES.GameTable]
      : [PlatformRoutes.OTP, ROUTE_NAMES.Home, ROUTE_NAMES.Lobby],
  );
}
