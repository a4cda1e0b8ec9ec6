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
import { fetchUpsellDetail } from '@app/server/battles';
import { cancelSearch, playerSearch } from '@app/server/playerSearch';
import { cleanAndResetToHome, clearMatchmakingReducerForNextSearch } from '@app/server/shownSearch';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { dispatchAction, sendAction } from '@platform/core/store';
import { ShowToast } from '@platform/core/utils/messages';
import { MixpanelEvents } from '../events';
import { eventFieldsOf, readSearch, type SearchParams } from './readSearch';

/** "Cancel": until the server has let the player go, the search stays on screen. */
export async function cancelAndShowLobby(params: SearchParams, from: string): Promise<void> {
  const { gameID } = readSearch(params);
  const leaveError = await cancelSearch();
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_SEARCH_CLOSE_REQ_DEV, { leaveError, from, gameID });
  if (leaveError) {
    const line = 'MATCHMAKING - CASUAL_BATTLE_SEARCH_CLOSE_REQ - LEAVE_ERROR';
    Logger.writeLogsForMatchmaking(line, leaveError, 'FROM', from);
    return;
  }
  Logger.cleanMatchmakingLogs();
  // Another search may have taken its place.
  if (isRoute(ROUTE_NAMES.GameSearch) && !playerSearch.get().intent) {
    cleanAndResetToHome();
  }
}

/**
 * The server let go of a search that ran, perhaps since the player has left it in another window.
 * A league's game has been paid for: its search goes on without a word. All others cost a new fee,
 * and nobody pays without a press.
 */
export function handleEndedSearch(params: SearchParams, startSearching: () => Promise<void>): void {
  const { battleType, isLeague } = readSearch(params);
  const { battleId } = params;
  const onRetry = () => {
    mixpanelEvent(MixpanelEvents.MPF_MATCHMAKING_RETRY_ON_IDLE, { battleType, battleId });
    return startSearching();
  };
  if (isLeague) {
    void onRetry();
    return;
  }
  dispatchAction(fetchCurrentBalanceAction());
  updateDialogAction(MODAL_TYPE.SEARCH_TIMEOUT, { isCancelled: true, onRetry });
}

/** Nobody was found in time. */
export function endWithoutMatch(
  params: SearchParams,
  startSearching: (makeRoom: () => void) => Promise<void>,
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
    updateDialogAction(MODAL_TYPE.SEARCH_TIMEOUT, { onRetry });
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

/** A contest that found nobody offers other battles, to a player who still waits there for them. */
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
    // The search that follows reads its battle from the lobby's list.
    sendAction(LOBBY_ACTIONS.UPDATE_BATTLE_TILES, upsellTemplateList);
  }
  if (shouldContinue()) {
    updateDialogAction(MODAL_TYPE.CONTEST_SEARCH_TIMEOUT, { isInstant, upsellTemplateList });
  }
}
