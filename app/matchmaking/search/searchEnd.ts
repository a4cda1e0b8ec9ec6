import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { Logger } from '@app/connection/battleLog';
import { isRoute } from '@app/navigation/actions';
import {
  GAME_TYPE,
  LEADERBOARD_TOURNAMENT_STATE,
  UPSELL_EVENT_TYPE,
} from '@app/protocol/lobby/vocabulary';
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';
import { fetchUpsellDetail, reloadBattles } from '@app/server/battles';
import {
  cleanAndResetToHome,
  clearMatchmakingReducerForNextSearch,
} from '@app/server/closeSearchScreen';
import { cancelSearch, playerSearch } from '@app/server/playerSearch';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { type LobbyDialogs, updateDialogAction } from '@app/store/dialogs';
import { sendAction } from '@platform/core/store';
import { ShowToast } from '@platform/core/utils/messages';
import { MixpanelEvents } from '../events';
import type { createJoin } from './createJoin';
import { eventFieldsOf, readSearch, type SearchParams } from './readSearch';

/** Cancels the search and returns to the lobby, unless the server refuses to end the search. */
export async function cancelAndShowLobby(params: SearchParams, from: string): Promise<void> {
  const { gameID } = readSearch(params);
  const leaveError = await cancelSearch();
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_SEARCH_CLOSE_REQ_DEV, { leaveError, from, gameID });
  if (leaveError) {
    const event = 'MATCHMAKING - CASUAL_BATTLE_SEARCH_CLOSE_REQ - LEAVE_ERROR';
    Logger.writeLogsForMatchmaking(event, leaveError, 'FROM', from);
    return;
  }
  Logger.cleanMatchmakingLogs();
  // In the meantime the player may have started another search.
  if (isRoute(ROUTE_NAMES.GameSearch) && !playerSearch.get().intent) {
    cleanAndResetToHome();
  }
}

/**
 * Handles a search that the server has ended without a message, for example because the player has
 * cancelled it in another window. League games are already paid for, so their search starts again
 * automatically, unless the player has been away. All other searches take a new fee, so a dialog
 * asks first.
 */
export function handleEndedSearch(
  params: SearchParams,
  { startAgain, wasAway }: Pick<ReturnType<typeof createJoin>, 'startAgain' | 'wasAway'>,
): void {
  const { battleType, isLeague } = readSearch(params);
  const { battleId } = params;
  const onRetry = () => {
    mixpanelEvent(MixpanelEvents.MPF_MATCHMAKING_RETRY_ON_IDLE, { battleType, battleId });
    return startAgain();
  };
  if (!isLeague) {
    offerRetry({ isCancelled: true, onRetry });
  } else if (wasAway()) {
    // A game that starts now would be lost if the player has left the app again.
    updateDialogAction(MODAL_TYPE.LEADERBOARD_SEARCH_TIMEOUT, { onRetry });
  } else {
    void onRetry();
  }
}

/** Loads the battles while the player reads the dialog, because the next search checks the current fee. */
function offerRetry(info: LobbyDialogs['SEARCH_TIMEOUT']): void {
  updateDialogAction(MODAL_TYPE.SEARCH_TIMEOUT, info);
  void reloadBattles();
}

/** Opens the dialog for a search that has found no opponents in time. */
export function endWithoutMatch(
  params: SearchParams,
  startSearching: (clearPrevious: () => void) => Promise<void>,
  shouldContinue: () => boolean,
): void {
  const { battleTemplate, gameState, isContest, isInstant, isLeague } = readSearch(params);
  const msg = gameState.message?.message;
  if (!battleTemplate) {
    if (msg) {
      ShowToast(msg);
    }
    return;
  }
  const eventFields = eventFieldsOf(params);
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_SEARCH_RESULT, {
    sportType: 'CASUAL',
    msg,
    status: 'TIME_OUT',
    gameID: battleTemplate.gameId,
    ...battleTemplate,
    ...eventFields,
  });
  const onRetry = () => startSearching(() => clearMatchmakingReducerForNextSearch());
  if (isContest) {
    const battleId = params.battleId ?? '';
    void handleUpsellOnContestSearchTimeout(battleId, isInstant, eventFields, shouldContinue);
  } else if (!isLeague) {
    offerRetry({ onRetry });
  } else if (showLeaderboardEndedModal(gameState.leaderboardInfo?.status)) {
    updateDialogAction(MODAL_TYPE.LEADERBOARD_ENDED, {});
  } else {
    updateDialogAction(MODAL_TYPE.LEADERBOARD_SEARCH_TIMEOUT, { onRetry });
  }
}

const ENDED: readonly number[] = [
  LEADERBOARD_TOURNAMENT_STATE.LEADERBOARD_ENDED,
  LEADERBOARD_TOURNAMENT_STATE.SETTLEMENT_STARTED,
  LEADERBOARD_TOURNAMENT_STATE.SETTLEMENT_ENDED,
];

const showLeaderboardEndedModal = (status: number | undefined): boolean =>
  status !== undefined && ENDED.includes(status);

/**
 * Tells the player that the contest has found no opponents. The dialog also offers other battles, so
 * it opens only after these have been loaded, and if the player is still on the search screen.
 */
async function handleUpsellOnContestSearchTimeout(
  battleId: string | number,
  isInstant: boolean,
  eventFields: object,
  shouldContinue: () => boolean,
): Promise<void> {
  const result = await fetchUpsellDetail(
    String(battleId),
    GAME_TYPE.BATTLE,
    BATTLE_RESULT_TYPE.WIN,
    0,
    UPSELL_EVENT_TYPE.SEARCH_TIMEOUT,
  );
  const upsellTemplateList = result.isError ? undefined : result.data.battleTileList;
  mixpanelEvent(MixpanelEvents.BATTLE_UPSELL_API, {
    isError: result.isError,
    msg: result.message,
    upsellTile: upsellTemplateList?.length,
    screenType: 'CONTEST_SEARCH_TIMEOUT',
    ...eventFields,
  });
  if (upsellTemplateList) {
    // The search screen reads the chosen battle from the lobby's list, so add the offers there.
    sendAction(LOBBY_ACTIONS.UPDATE_BATTLE_TILES, upsellTemplateList);
  }
  if (shouldContinue()) {
    updateDialogAction(MODAL_TYPE.CONTEST_SEARCH_TIMEOUT, { isInstant, upsellTemplateList });
  }
}
