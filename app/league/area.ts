import type { Area } from '@platform/core/area';

declare module '@platform/core/routes' {
  interface RouteParams {
    Leaderboard: { tournamentId?: number | string };
    LeaderboardEndGame: { userJoinedId: string; tournamentId?: number | string };
  }
}

declare module '@app/store/dialogs' {
  interface LobbyDialogs {
    LEADERBOARD_ENDED: object;
    LEADERBOARD_SEARCH_TIMEOUT: { onRetry: () => void };
  }
}

export const league: Area = {};
