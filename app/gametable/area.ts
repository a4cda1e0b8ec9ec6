/*
 * Describes the game table to the platform as maps from names to import functions, so a screen or
 * dialog module is loaded only when its function is called. The module augmentations add the route
 * parameters, the dialog payloads and one optional `Area` field to shared interfaces.
 */
import type { MatchmakingParams } from '@app/navigation/matchmakingParams';
import type { ForfeitTimer } from '@app/protocol/table/tableSchema';
import type { LOADER_ITEM } from '@app/store/dialogKinds';
import type { Area } from '@platform/core/area';
import type { LazyComponent } from '@platform/core/lazyComponents';

declare module '@platform/core/routes' {
  interface RouteParams {
    GameTable: { matchmakingParams?: MatchmakingParams };
  }
}

declare module '@app/store/dialogs' {
  // Each key needs a loader of the same name in `gametable.tableDialogs` below. The value type is
  // the dialog's payload, with `undefined` for a dialog that takes none.
  interface TableDialogs {
    FORFEIT: undefined;
    LEADERBOARD_FORFEIT: undefined;
    LEADERBOARD_OPPONENT_FORFEIT: ForfeitTimer;
    /**
     * The payload is a key of `LOADER_ITEM`, not the item itself.
     */
    LOADER: keyof typeof LOADER_ITEM;
    REPORT_ISSUE: undefined;
    RNG_CERTIFICATE: undefined;
    SECURITY: undefined;
    SETTINGS: undefined;
  }
}

declare module '@platform/core/area' {
  interface Area {
    /** Rendered over the table during the whole game. Shows the result once the game has ended. */
    gameResult?: LazyComponent<{ matchmakingParams: MatchmakingParams }>;
  }
}

export const gametable: Area = {
  widgets: { PostLaunchConfigs: () => import('./emoji/PostLaunchConfigs') },
  screens: { GameTable: () => import('./screen/GameTable') },
  tableDialogs: {
    FORFEIT: () => import('./dialogs/Forfeit'),
    LEADERBOARD_FORFEIT: () => import('./dialogs/LeaderboardForfeit'),
    LEADERBOARD_OPPONENT_FORFEIT: () =>
      import('./dialogs/opponentForfeit/LeaderboardOpponentForfeit'),
    LOADER: () => import('./dialogs/Loader'),
    REPORT_ISSUE: () => import('./dialogs/ReportIssue'),
    RNG_CERTIFICATE: () => import('./dialogs/RNGCertificate'),
    SECURITY: () => import('./dialogs/Security'),
    SETTINGS: () => import('./dialogs/SettingsContainer'),
  },
};
