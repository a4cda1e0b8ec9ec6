import { END_GAME_POPUP, leaderboardImages, lobbyImages, network } from '@app/assets/images';
import { SoundController } from '@app/assets/SoundController';
import { ROUTE_NAMES } from '@app/config/routes';
import { GAME_ID } from '@app/protocol/lobby/vocabulary';
import { fetchGameDetail } from '@app/server/battles';
import { preloadPictures } from '@device/pictures/pictures';
import { getLocationConfig } from '@platform/core/actions/splash';
import { type Area, allAreas, findInAreas } from '@platform/core/area';
import { preloadComponent } from '@platform/core/lazyComponents';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { PlatformRoutes } from '@platform/core/routes';
import { dispatchAction, noop } from '@platform/core/store';
import { prefetchSession } from '@platform/login/sessionApi';
import { platformImages } from '@platform/ui/images';
import { useEffect } from 'react';

/** Delay after the first screen has appeared, so that it can load everything it needs. */
const PRELOAD_DELAY_MS = 1000;

/** Images of dialogs that appear without a connection. They have to be loaded ahead. */
const OFFLINE_IMAGES = [
  ...Object.values(network),
  lobbyImages.popupTip,
  platformImages.something_went_wrong_titanic,
  lobbyImages.cancelSearch,
  END_GAME_POPUP.logout,
  lobbyImages.exclamationTriangle,
  lobbyImages.roundTick,
  leaderboardImages.penalty,
];

async function loadScreens(routes: readonly string[]): Promise<void> {
  // If this fails, the screen loads its code when it opens.
  await Promise.all(
    routes.map((route) => {
      const component = findInAreas('screens', route);
      return component && preloadComponent(component).catch(noop);
    }),
  );
}

/**
 * Loads the first screen while the session check is still running: the lobby if a user id is
 * stored, otherwise the sign-in.
 */
export async function loadFirstScreen(): Promise<void> {
  if (await AsyncStorageProvider.getUserId()) {
    prefetchSession();
    void loadScreens([ROUTE_NAMES.Home, ROUTE_NAMES.Lobby]);
    void fetchGameDetail(GAME_ID.RARA);
  } else {
    void loadScreens([PlatformRoutes.LOGIN]);
  }
}

const dialogsOf = ({ gameResult, dialogs, lobbyDialogs, tableDialogs }: Area) => [
  ...(gameResult ? [gameResult] : []),
  ...[tableDialogs, lobbyDialogs, dialogs].flatMap((table) => Object.values(table ?? {})),
];

/**
 * Loads the code of the screens that probably open next, then all dialogs, because some of them
 * appear when the connection is lost.
 */
async function loadNextScreens(isSignedIn: boolean): Promise<void> {
  const next = isSignedIn
    ? [ROUTE_NAMES.GameSearch, ROUTE_NAMES.GameTable]
    : [PlatformRoutes.OTP, ROUTE_NAMES.Home, ROUTE_NAMES.Lobby];
  // Load one screen after the other, so that the first one is ready sooner on a slow connection.
  for (const route of next) {
    await loadScreens([route]);
  }
  await preloadPictures(OFFLINE_IMAGES).catch(noop);
  for (const component of allAreas().flatMap(dialogsOf)) {
    await preloadComponent(component).catch(noop);
  }
  dispatchAction(getLocationConfig());
}

/**
 * Loads other screens, dialogs and sounds once the first screen is there (`isStarted`), so that
 * they don't delay it.
 */
export function usePreload(isStarted: boolean, isSignedIn: boolean): void {
  useEffect(() => {
    if (isStarted) {
      const timer = setTimeout(loadNextScreens, PRELOAD_DELAY_MS, isSignedIn);
      return () => clearTimeout(timer);
    }
  }, [isStarted, isSignedIn]);

  useEffect(() => {
    if (isStarted) {
      const timer = setTimeout(() => SoundController.getInstance().init(), PRELOAD_DELAY_MS);
      return () => clearTimeout(timer);
    }
  }, [isStarted]);
}
