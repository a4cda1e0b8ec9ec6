/*
 * Describes the league to the rest of the app: its screens, dialogs, tile and notification, each
 * behind a function that imports the code when it is called. The two declarations add the matching
 * parameter types to the app's interfaces. The plain import of the announcements differs from the
 * loaders, because it runs as soon as this module loads.
 */
import type { Area } from '@platform/core/area';
import type { SectionType } from './sections';
import './tile/announcements';

declare module '@platform/core/routes' {
  interface RouteParams {
    /** `id` is a string if a link has opened the screen. */
    Leaderboard: { id: number | string; sectionType?: SectionType };
    LeaderboardHowToPlay: undefined;
    LeaderboardResult: {
      userJoinedId: string;
      tournamentId: number | string;
      parentScreen?: string;
      /**
       * As a string this is truthy even if it reads "false", so a plain truth test treats the two
       * types differently.
       */
      refreshTournament?: boolean | string;
    };
    LeaderboardEndGame: { userJoinedId: string; tournamentId?: number | string };
  }
}

/**
 * The types also cover dialogs for which `league` has no loader, such as
 * `NOTIFICATION_PERMISSION`.
 */
declare module '@app/store/dialogs' {
  interface LobbyDialogs {
    LEADERBOARD_ENDED: { showTip?: boolean };
    LEADERBOARD_SEARCH_TIMEOUT: { onRetry: () => void };
    NOTIFICATION_PERMISSION: { onSuccess: () => void };
    TOURNAMENT_JOINED_INFORMATION: { tournamentId: number | string };
    TOURNAMENT_REJOIN_CONFIRMATION: {
      tournamentId: number | string;
      matchPerEntry?: number;
      showWinningZoneTag?: boolean;
    };
  }
}

/**
 * The names under `screens` are the ones declared in `RouteParams` above, so a new screen needs an
 * entry in both places.
 */
export const league: Area = {
  screens: {
    Leaderboard: () => import('./details/LeaderBoardScreen'),
    LeaderboardEndGame: () => import('./endgame/LeaderboardEndGame'),
    LeaderboardHowToPlay: () => import('./guide/LBHowToPlay'),
    LeaderboardResult: () => import('./result/LeaderboardResult'),
  },
  lobbyDialogs: {
    LEADERBOARD_ENDED: () => import('./dialogs/TournamentEnded'),
    TOURNAMENT_JOINED_INFORMATION: () => import('./dialogs/JoinedInformation'),
    TOURNAMENT_REJOIN_CONFIRMATION: () => import('./dialogs/RejoinConfirmation'),
  },
  lobbyDialogsOnBack: { LEADERBOARD_ENDED: 'leavesSearch' },
  widgets: { leagueTile: () => import('./tile/LeaderboardFloatingTile') },
  notifications: { LeaderboardWinner: () => import('./winner/UserWonBanner') },
};
