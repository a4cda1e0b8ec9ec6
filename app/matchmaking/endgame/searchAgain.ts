/*
 * Reports the new search to both analytics services, drops the table connection and the old
 * matchmaking state, and then opens the search screen for the same tournament as a leaderboard
 * battle.
 */
import { cleverTapEvent, mixpanelEvent } from '@app/analytics';
import { CleverTapEvents, MixpanelEvents } from '@app/analyticsEvents';
import { ROUTE_NAMES } from '@app/config/routes';
import { closeConnection } from '@app/gametable/protocol/actions';
import { CLOSE_TYPE } from '@app/gametable/protocol/vocabulary';
import { clearMatchmakingReducerForNextSearch } from '@app/lobby/protocol/search';
import { BATTLE_TYPE } from '@app/lobby/protocol/vocabulary';
import { resetToScreen } from '@app/shell/navigation/actions';

/** Leaves a league game that doesn't count for the search that takes its place. */
export function searchAgain(tournamentId: number | string, closeDialog?: () => void): void {
  mixpanelEvent(MixpanelEvents.CASA_SEARCH_START, { tournamentId });
  cleverTapEvent(CleverTapEvents.CASA_SEARCH_START, { tournamentId });
  closeConnection(CLOSE_TYPE.NO_RECONN);
  clearMatchmakingReducerForNextSearch();
  closeDialog?.();
  // Runs only after the current call stack has finished, so `closeDialog` and the caller's
  // remaining synchronous work come before the navigation reset.
  setTimeout(() => {
    resetToScreen(ROUTE_NAMES.GameSearch, { tournamentId, battleType: BATTLE_TYPE.LEADERBOARD });
  }, 0);
}
