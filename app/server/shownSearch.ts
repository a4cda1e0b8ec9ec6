/** The search as the store and its screen show it: what the server said last, and the way back from there. */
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
import { SEARCH_PROPERTIES } from './searchReport';

/** By what the socket reported last. */
export function isSearchOrMatchRunning(): boolean {
  const { status } = rootStore.getState().gameSearch;
  return status === SEARCH_STATUS.SEARCHING || isMatched(status);
}

/** Leaves the search screen, unless the socket has reported a search or match in the meantime. */
export function showToastAndGoToLobby(message?: string): void {
  const { checkSearchStatusBeforeTakingToLobby } = ConfigUtils.getRaraAppConfig();
  if (isSearchOrMatchRunning() && checkSearchStatusBeforeTakingToLobby) {
    return;
  }
  if (message) {
    showToastMessage(message);
  }
  // He may be elsewhere by now, since a request for an instant match can be minimised at once.
  if (isRoute(ROUTE_NAMES.GameSearch)) {
    cleanAndResetToHome();
  }
}

/** Forgets the search and shows the lobby, on the tab that the search came from. */
export function cleanAndResetToHome(): void {
  const { battleType } = rootStore.getState().gameSearch.gameState;
  sendAction(MATCH_MAKING_ACTIONS.CLEAR_GAME_STATE);
  removeGenericProperties(SEARCH_PROPERTIES);
  backToLobby({ tab: battleType === BATTLE_TYPE.LEADERBOARD ? 'TWO' : 'ONE' });
}

/** Makes room for the next search, which belongs to the same player. */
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
