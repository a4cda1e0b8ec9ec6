import { ROUTE_NAMES } from '@app/config/routes';
import { allAreas, findInAreas } from '@platform/core/area';
import { PlatformRoutes, type RouteName } from '@platform/core/routes';
import { TABS } from '../home/tabs';
import type { MainContent } from '../root/mainContent';

type Slot = Extract<MainContent, 'login' | 'update' | 'home'>;

/**
 * Screens of the root stack in each state of the app. The first one opens first. Screens that exist
 * only as tabs of the home screen are in `TABS`.
 */
export const ROOT_ROUTES: Record<Slot, readonly RouteName[]> = {
  login: [PlatformRoutes.LOGIN, PlatformRoutes.OTP, PlatformRoutes.REFERRAL_CODE],
  update: [
    PlatformRoutes.APP_UPDATE,
    PlatformRoutes.IMMEDIATE_INAPP_UPDATE,
    // A game that was running when the app started can be finished before the update.
    ROUTE_NAMES.GameTable,
    ROUTE_NAMES.GameSearch,
  ],
  home: [
    ROUTE_NAMES.Home,
    ROUTE_NAMES.GameTable,
    ROUTE_NAMES.GameSearch,
    ROUTE_NAMES.Leaderboard,
    ROUTE_NAMES.LeaderboardHowToPlay,
    ROUTE_NAMES.LeaderboardResult,
    ROUTE_NAMES.LeaderboardEndGame,
    PlatformRoutes.MY_GAMES,
    PlatformRoutes.MY_GAMES_DETAILS,
    PlatformRoutes.INVITATION,
    PlatformRoutes.MY_PROFILE,
    PlatformRoutes.UPDATE_PROFILE,
    PlatformRoutes.ADD_MAIL,
    PlatformRoutes.DELETE_ACCOUNT,
    PlatformRoutes.IN_APP_INFO_SCREEN,
    PlatformRoutes.GUIDE,
    PlatformRoutes.MISSIONS,
    PlatformRoutes.MISSION_DETAILS,
    PlatformRoutes.APP_UPDATE,
    PlatformRoutes.IMMEDIATE_INAPP_UPDATE,
    PlatformRoutes.STORY_SCREEN,
    PlatformRoutes.COMPLIANCE_SDK,
  ],
};

/**
 * Logs screens that can't be opened, because navigation ignores unknown routes without an error.
 */
export function logUnreachableScreens(): void {
  const stacked = Object.values(ROOT_ROUTES).flat();
  const taken = new Set<string>([...stacked, ...TABS.map(({ route }) => route)]);
  for (const name of allAreas().flatMap(({ screens = {} }) => Object.keys(screens))) {
    if (!taken.has(name)) {
      console.error(`The screen ${name} is neither in ROOT_ROUTES nor in TABS`);
    }
  }
  for (const name of new Set(stacked)) {
    if (!findInAreas('screens', name)) {
      console.error(`No area has a screen for the route ${name} of ROOT_ROUTES`);
    }
  }
}
