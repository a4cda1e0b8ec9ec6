import type { Area } from '@platform/core/area';

declare module '@platform/core/routes' {
  interface RouteParams {
    GameSearch: {
      battleId?: number | string;
      tournamentId?: number | string;
      gameID?: number;
      battleType?: number;
      /** No when the server is searching already. */
      callJoinApi?: boolean;
    };
  }
}

export const matchmaking: Area = {
  gameResult: () => import('./endgame/EndGame'),
  screens: { GameSearch: () => import('./search/MatchMaking') },
  lobbyDialogs: {
    CONTEST_SEARCH_TIMEOUT: () => import('./search/timeout/ContestSearchTimeout'),
    LEADERBOARD_SEARCH_TIMEOUT: () => import('./search/timeout/LeaderboardSearchTimeout'),
  },
  upsellButtons: () => import('./search/timeout/BottomButtons'),
};
