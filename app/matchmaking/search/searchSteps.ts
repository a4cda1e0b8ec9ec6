import { ownMatchesOf } from '@app/battles/prizes/ownMatches';
import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import type { MatchmakingParams } from '@app/navigation/matchmakingParams';
import { BATTLE_TYPE, CONTEST_TYPE, SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import {
  declineSearch,
  forgetDeclinedSearch,
  leaveDeclinedSearch,
} from '@app/server/declinedSearch';
import { isFreeToJoin } from '@app/server/matchStatus';
import {
  callJoinBattleApi,
  callJoinLeaderboardTournamentApi,
  callLeaveBattleApi,
  cleanAndResetToHome,
  clearMatchmakingReducerForNextSearch,
} from '@app/server/search';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { vibrate } from '@device/phone/vibration';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { dispatchAction } from '@platform/core/store';
import { ShowToast } from '@platform/core/utils/messages';
import { CleverTapEvents, MixpanelEvents } from '../events';
import { handOverToTable } from './handOver';
import { loadTable } from './loadTable';
import type { SearchSession } from './searchSession';
import { handleUpsellOnContestSearchTimeout, showLeaderboardEndedModal } from './searchTimeout';

const VIBRATION = 400;
/** Milliseconds for which a leave waits for the answer to its join. */
const LONGEST_JOIN = 15_000;

const pause = (ms: number) => new Promise((done) => setTimeout(done, ms));

export interface SearchParams {
  battleId?: string | number;
  tournamentId?: string | number;
  /** A `BATTLE_TYPE`; that of the lobby's card unless given. */
  battleType?: number;
  /** False when the server searches already. */
  callJoinApi?: boolean;
}

/** What is searched, from the route, the lobby's card and the server's last status. */
export function readSearch({ battleId, tournamentId, battleType: given }: SearchParams) {
  const { cashGame, gameSearch } = rootStore.getState();
  const { gameState } = gameSearch;
  const tile = battleId === undefined ? undefined : cashGame.battles[battleId];
  const battleType = given ?? tile?.battleType;
  const { battleTemplate } = gameState;
  return {
    gameState,
    battleTemplate,
    battleType,
    gameID: battleTemplate?.gameId ?? tile?.gameID ?? 0,
    isLeague: battleType === BATTLE_TYPE.LEADERBOARD,
    isContest: battleType === BATTLE_TYPE.CONTEST,
    isInstant: (gameState.contestDetails ?? tile?.contestDetails)?.type === CONTEST_TYPE.INSTANT,
    handOver: {
      battleId: battleId === undefined ? undefined : String(battleId),
      tournamentId,
      battleType,
      ...ownMatchesOf(gameState),
    } satisfies MatchmakingParams,
  };
}

export async function join(session: SearchSession, params: SearchParams): Promise<void> {
  const { battleType, gameID, isLeague } = readSearch(params);
  const isAwaited = () => !session.leaveRequested && session.tableNavigationAllowed;
  const isFree = (await loadTable(isAwaited)) && (await isFreeToJoin());
  if (!isAwaited()) {
    return;
  }
  if (!isFree) {
    ShowToast('Your last match is still being called off. Please try again in a moment.');
    cleanAndResetToHome();
    return;
  }
  forgetDeclinedSearch();
  if (isLeague && params.tournamentId !== undefined) {
    await callJoinLeaderboardTournamentApi(params.tournamentId, isAwaited);
  } else if (battleType !== undefined && params.battleId !== undefined) {
    await callJoinBattleApi(params.battleId, gameID, isAwaited);
  }
}

/** The player has pressed; whatever was said about the last search is gone. */
export function startSearching(session: SearchSession): void {
  updateDialogAction(MODAL_TYPE.NONE, {});
  session.withdrawLeave();
  session.checkNetworkStatus();
}

/**
 * The server let go of a search that ran, perhaps since the player has left it in another window.
 * A league's game has been paid for: its search goes on without a word. All others cost a new fee,
 * and nobody pays without a press.
 */
export function followEndedSearch(session: SearchSession, params: SearchParams): void {
  if (!session.searchingSeen || !session.tableNavigationAllowed) {
    return;
  }
  session.startOver();
  const { battleType, isLeague } = readSearch(params);
  const { battleId } = params;
  const onRetry = () => {
    mixpanelEvent(MixpanelEvents.MPF_MATCHMAKING_RETRY_ON_IDLE, { battleType, battleId });
    startSearching(session);
  };
  if (isLeague) {
    onRetry();
    return;
  }
  session.isTimedOut = true;
  dispatchAction(fetchCurrentBalanceAction());
  updateDialogAction(MODAL_TYPE.SEARCH_TIMEOUT, { isCalledOff: true, onRetry });
}

function eventFieldsOf(params: SearchParams) {
  const { isLeague, handOver } = readSearch(params);
  const { tournamentId, matchesLeft, totalMatches } = handOver;
  return { tournamentId, isLeaderboardTournament: isLeague, matchesLeft, totalMatches };
}

export function endWithoutMatch(session: SearchSession, params: SearchParams): void {
  const { battleTemplate, gameState, isContest, isInstant, isLeague } = readSearch(params);
  session.isTimedOut = true;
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
  session.startOver();
  const onRetry = () => {
    clearMatchmakingReducerForNextSearch();
    startSearching(session);
  };
  if (isContest) {
    const isAwaited = () => session.isTimedOut && !session.isOver;
    const battleId = params.battleId ?? '';
    void handleUpsellOnContestSearchTimeout(battleId, isInstant, eventFields, isAwaited);
  } else if (!isLeague) {
    updateDialogAction(MODAL_TYPE.SEARCH_TIMEOUT, { onRetry });
  } else if (showLeaderboardEndedModal(gameState.leaderboardInfo?.status)) {
    updateDialogAction(MODAL_TYPE.LEADERBOARD_ENDED, {});
  } else {
    updateDialogAction(MODAL_TYPE.LEADERBOARD_SEARCH_TIMEOUT, { onRetry });
  }
}

export function goToTable(session: SearchSession, params: SearchParams): void {
  const { battleTemplate, gameID, handOver } = readSearch(params);
  const details = { ...battleTemplate, gameID };
  if (!session.tableNavigationAllowed) {
    mixpanelEvent(MixpanelEvents.NAVIGATION_TO_GAME_TABLE_DISABLED, {
      ...details,
      ...eventFieldsOf(params),
    });
    return;
  }
  cleverTapEvent(CleverTapEvents.CASUAL_BATTLE_MATCH_FOUND, details);
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_MATCH_FOUND, { ...details, ...eventFieldsOf(params) });
  session.withdrawLeave();
  vibrate(VIBRATION);
  handOverToTable(handOver);
}

/** Until the server has let the player go, the search stays on screen. */
export async function leave(
  session: SearchSession,
  params: SearchParams,
  from: string,
): Promise<void> {
  const { gameID } = readSearch(params);
  session.requestLeave();
  if (params.battleId !== undefined) {
    declineSearch(params.battleId, { isKnown: session.searchingSeen });
  }
  // A join that reached the server after the leave would be paid for and played.
  await Promise.race([session.joining, pause(LONGEST_JOIN)]);
  const { status } = rootStore.getState().gameSearch;
  const isSearched = session.hasJoined || status !== SEARCH_STATUS.IDLE;
  const leaveError = isSearched && (await callLeaveBattleApi(params.battleId ?? '', gameID));
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_SEARCH_CLOSE_REQ_DEV, { leaveError, from, gameID });
  if (leaveError) {
    const line = 'MATCHMAKING - CASUAL_BATTLE_SEARCH_CLOSE_REQ - LEAVE_ERROR';
    Logger.writeLogsForMatchmaking(line, leaveError, 'FROM', from);
    // It goes on, and what becomes of it is news again; unless he has given it up meanwhile.
    if (session.tableNavigationAllowed && !session.isOver) {
      session.withdrawLeave();
      forgetDeclinedSearch();
    }
    return;
  }
  Logger.cleanMatchmakingLogs();
  if (!session.isOver) {
    cleanAndResetToHome();
  }
}

/**
 * The player was out of touch for too long. The server hears that he is gone as soon as it can be
 * reached; where he has lost his seat, he was promised his buy-in.
 */
export function giveUp(
  session: SearchSession,
  params: SearchParams,
  isRefundPromised: boolean,
): void {
  const { isContest, isLeague } = readSearch(params);
  if (!isContest && !isLeague && params.battleId !== undefined) {
    declineSearch(params.battleId, { isKnown: session.searchingSeen, isRefundPromised });
    leaveDeclinedSearch(params.battleId);
  }
}
