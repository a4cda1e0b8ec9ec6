/*
 * Registers the matchmaking screens and dialogs with the rest of the app. The entries are
 * functions around dynamic imports, so a component's module is loaded when its function is first
 * called, not with this list. The two declarations extend the shared route and table dialog types,
 * so that code which opens one of these names is checked for the right parameters.
 */
import type { Area } from '@platform/core/area';

declare module '@platform/core/routes' {
  interface RouteParams {
    GameSearch: {
      battleId?: number | string;
      tournamentId?: number | string;
      gameID?: number;
      battleType?: number;
      /** False if the server is already searching, so that no join is sent. */
      callJoinApi?: boolean;
    };
  }
}

declare module '@app/store/dialogs' {
  interface TableDialogs {
    GAME_TABLE_NO_INTERNET: { isFree?: boolean; from: string; delay?: number };
    MATCH_CANCELLED_NETWORK: object;
    SUPERBOOST: { battleId?: string };
  }
}

export const matchmaking: Area = {
  gameResult: () => import('./endgame/EndGame'),
  screens: { GameSearch: () => import('./search/MatchMaking') },
  lobbyDialogs: {
    CONTEST_SEARCH_TIMEOUT: () => import('./search/timeout/ContestSearchTimeout'),
    LEADERBOARD_SEARCH_TIMEOUT: () => import('./search/timeout/LeaderboardSearchTimeout'),
  },
  lobbyDialogsOnBack: {
    CONTEST_SEARCH_TIMEOUT: 'leavesSearch',
    LEADERBOARD_SEARCH_TIMEOUT: 'leavesSearch',
  },
  upsellButtons: () => import('./search/timeout/BottomButtons'),
  tableDialogs: {
    GAME_TABLE_NO_INTERNET: () => import('./dialogs/NoInternetPopup'),
    MATCH_CANCELLED_NETWORK: () => import('./dialogs/MatchCancelled'),
    SUPERBOOST: () => import('./endgame/reinvest/SuperBoostModal'),
  },
};
