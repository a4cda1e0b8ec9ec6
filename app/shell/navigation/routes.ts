import { ROUTE_NAMES } from '@app/config/routes';
import { PlatformRoutes } from '@platform/core/routes';
import type { MainSlot } from '../root/mainSlot';

/**
 * The root stack's screens by what the user may do now; the first one opens first. Routes that no
 * area has registered a screen for are left out, and navigating to them changes nothing.
 */
export const ROOT_ROUTES: Record<Extract<MainSlot, 'login' | 'update' | 'home'>, string[]> = {
  login: [PlatformRoutes.LOGIN, PlatformRoutes.OTP, PlatformRoutes.REFERRAL_CODE],
  update: [
    PlatformRoutes.APP_UPDATE,
    PlatformRoutes.IMMEDIATE_INAPP_UPDATE,
    // A game that was running before the start is played to its end.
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
