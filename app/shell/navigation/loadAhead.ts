import { END_GAME_POPUP, leaderboardImages, lobbyImages, network } from '@app/assets/images';
import { SoundController } from '@app/assets/SoundController';
import { ROUTE_NAMES } from '@app/config/routes';
import { GAME_ID } from '@app/protocol/lobby/vocabulary';
import { fetchGameDetail } from '@app/server/battles';
import { fetchPictures } from '@device/pictures/pictures';
import { getLocationConfig } from '@platform/core/actions/splash';
import { type Area, allAreas, findInAreas } from '@platform/core/area';
import { preloadComponent } from '@platform/core/lazyComponents';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { PlatformRoutes } from '@platform/core/routes';
import { dispatchAction, noop } from '@platform/core/store';
import { prefetchSession } from '@platform/login/sessionApi';
import { platformImages } from '@platform/ui/images';
import { useEffect } from 'react';

/** Milliseconds after which the first screen needs nothing more. */
const PRELOAD_DELAY_MS = 1000;

/** On dialogs that tell of a lost line, or ask whether to leave over it: too late to fetch them then. */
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
  // What fails now is tried again when the screen opens.
  await Promise.all(
    routes.map((route) => {
      const part = findInAreas('screens', route);
      return part && preloadComponent(part).catch(noop);
    }),
  );
}

/** Fetches what the first screen needs while the app finds out whether somebody is signed in. */
export async function loadFirstScreen(): Promise<void> {
  if (await AsyncStorageProvider.getUserId()) {
    prefetchSession();
    void loadScreens([ROUTE_NAMES.Home, ROUTE_NAMES.Lobby]);
    void fetchGameDetail(GAME_ID.RARA);
  } else {
    void loadScreens([PlatformRoutes.LOGIN]);
  }
}

const laterPartsOf = ({ gameResult, dialogs, lobbyDialogs, tableDialogs }: Area) => [
  ...(gameResult ? [gameResult] : []),
  ...[tableDialogs, lobbyDialogs, dialogs].flatMap((table) => Object.values(table ?? {})),
];

/**
 * Fetches the code of what opens next while the player looks at the first screen; then the dialogs,
 * one by one: some speak of a lost line, when it would be too late.
 */
async function loadNextScreens(isSignedIn: boolean): Promise<void> {
  const next = isSignedIn
    ? [ROUTE_NAMES.GameSearch, ROUTE_NAMES.GameTable]
    : [PlatformRoutes.OTP, ROUTE_NAMES.Home, ROUTE_NAMES.Lobby];
  // On a thin line, what opens first isn't held up by what comes after it.
  for (const route of next) {
    await loadScreens([route]);
  }
  await fetchPictures(OFFLINE_IMAGES).catch(noop);
  for (const part of allAreas().flatMap(laterPartsOf)) {
    await preloadComponent(part).catch(noop);
  }
  dispatchAction(getLocationConfig());
}

/** Leaves the line to the first screen (`isStarted`: it is there), and then fetches the rest. */
export function useLoadAhead(isStarted: boolean, isSignedIn: boolean): void {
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
