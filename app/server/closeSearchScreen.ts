/**
 * Functions for the search that the screens show, which is `gameSearch` in the store, and for the way
 * back to the lobby. `playerSearch.ts` decides which search runs.
 */

import { ROUTE_NAMES } from '@app/config/routes';
import { backToLobby, isRoute } from '@app/navigation/actions';
import { BATTLE_TYPE, SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { rootStore } from '@app/store/rootStore';
import { isMatched } from '@app/store/searchStatus';
import { sendAction } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import { removeGenericProperties } from '@platform/services/analytics/tracking';
import { SEARCH_PROPERTIES } from './searchTracking';

/** Returns whether the screens show a running search or a found match. */
export function isSearchOrMatchRunning(): boolean {
  const { status } = rootStore.getState().gameSearch;
  return status === SEARCH_STATUS.SEARCHING || isMatched(status);
}

/**
 * Shows the message and returns from the search screen to the lobby. Does nothing if the screens show a
 * running search or a found match by now.
 */
export function showToastAndGoToLobby(message?: string): void {
  const { checkSearchStatusBeforeTakingToLobby } = ConfigUtils.getRaraAppConfig();
  if (isSearchOrMatchRunning() && checkSearchStatusBeforeTakingToLobby) {
    return;
  }
  if (message) {
    showToastMessage(message);
  }
  // The player may already be on another screen: searches for instant contests can be minimised.
  if (isRoute(ROUTE_NAMES.GameSearch)) {
    cleanAndResetToHome();
  }
}

/** Clears the search in the store, and opens the lobby on the tab for this kind of battle. */
export function cleanAndResetToHome(): void {
  const { battleType } = rootStore.getState().gameSearch.gameState;
  sendAction(MATCH_MAKING_ACTIONS.CLEAR_GAME_STATE);
  removeGenericProperties(SEARCH_PROPERTIES);
  backToLobby({ tab: battleType === BATTLE_TYPE.LEADERBOARD ? 'TWO' : 'ONE' });
}

/** Clears the last search in the store before the player starts the next one. */
export function clearMatchmakingReducerForNextSearch(
  { gameState } = rootStore.getState().gameSearch,
): void {
  const { selfUserId, random } = gameState;
  sendAction(MATCH_MAKING_ACTIONS.START_NEW_MATCHMAKING, {
    gameState: { players: [], status: 0, selfUserId, random },
    status: SEARCH_STATUS.IDLE,
    cancelSearch: false,
    isSearchTimedOut: false,
  });
}
