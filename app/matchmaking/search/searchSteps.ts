import { ownMatchesOf } from '@app/battles/prizes/ownMatches';
import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import type { MatchmakingParams } from '@app/navigation/matchmakingParams';
import { BATTLE_TYPE, CONTEST_TYPE } from '@app/protocol/lobby/vocabulary';
import {
  confirmLeft,
  declineSearch,
  forgetDeclinedSearch,
  holdJoins,
  leaveDeclinedSearch,
} from '@app/server/declinedSearch';
import { isFreeToJoin } from '@app/server/matchStatus';
import {
  callJoinBattleApi,
  callJoinLeaderboardTournamentApi,
  callLeaveBattleApi,
  cleanAndResetToHome,
  clearMatchmakingReducerForNextSearch,
  STILL_HELD,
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
import { mayRun, type SearchSession } from './searchSession';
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
  const { isJoinWanted } = session;
  const isFree = (await loadTable(isJoinWanted)) && (await isFreeToJoin());
  if (!isJoinWanted()) {
    return;
  }
  if (!isFree) {
    ShowToast(STILL_HELD);
    cleanAndResetToHome();
    return;
  }
  forgetDeclinedSearch();
  session.onJoin();
  if (isLeague && params.tournamentId !== undefined) {
    await callJoinLeaderboardTournamentApi(params.tournamentId, isJoinWanted);
  } else if (battleType !== undefined && params.battleId !== undefined) {
    await callJoinBattleApi(params.battleId, gameID, isJoinWanted);
  }
}

/** The player has pressed; whatever was said about the last search is gone. */
export function startSearching(session: SearchSession): void {
  updateDialogAction(MODAL_TYPE.NONE, {});
  session.start();
}

/** The server searches, perhaps anew since another window has asked for it. */
export function followRunningSearch(session: SearchSession): void {
  if (session.state.get().phase === 'ended') {
    // What is said here about the last one no longer holds.
    updateDialogAction(MODAL_TYPE.NONE, {});
  }
  session.onSearching();
}

/**
 * The server let go of a search that ran, perhaps since the player has left it in another window.
 * A league's game has been paid for: its search goes on without a word. All others cost a new fee,
 * and nobody pays without a press.
 */
export function followEndedSearch(session: SearchSession, params: SearchParams): void {
  const { phase, hasLostSeat } = session.state.get();
  if (phase !== 'searching' || hasLostSeat) {
    return;
  }
  session.onEnd();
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
  session.onEnd();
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
  const onRetry = () => {
    clearMatchmakingReducerForNextSearch();
    startSearching(session);
  };
  if (isContest) {
    const isAwaited = () => {
      const { phase, isOver } = session.state.get();
      return phase === 'ended' && !isOver;
    };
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
  if (session.state.get().hasLostSeat) {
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

const isKnown = ({ state }: SearchSession) => state.get().phase === 'searching';

/** Until the server has let the player go, the search stays on screen. */
export async function leave(
  session: SearchSession,
  params: SearchParams,
  from: string,
): Promise<void> {
  const { gameID } = readSearch(params);
  session.requestLeave();
  const leaveError =
    mayRun(session.state.get()) && (await holdJoins(leaveSearch(session, params, gameID)));
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_SEARCH_CLOSE_REQ_DEV, { leaveError, from, gameID });
  const { isOver, hasLostSeat } = session.state.get();
  if (leaveError) {
    const line = 'MATCHMAKING - CASUAL_BATTLE_SEARCH_CLOSE_REQ - LEAVE_ERROR';
    Logger.writeLogsForMatchmaking(line, leaveError, 'FROM', from);
    // It goes on, and what becomes of it is news again; unless he has given it up meanwhile.
    if (!hasLostSeat && !isOver) {
      session.withdrawLeave();
      forgetDeclinedSearch();
    }
    return;
  }
  Logger.cleanMatchmakingLogs();
  if (!isOver) {
    cleanAndResetToHome();
  }
}

/** Answers whether the search goes on. */
async function leaveSearch(
  session: SearchSession,
  { battleId = '' }: SearchParams,
  gameID: number,
): Promise<boolean> {
  if (battleId) {
    declineSearch(battleId, { isKnown: isKnown(session) });
  }
  // A join that reached the server after the leave would be paid for and played.
  await Promise.race([session.joining, pause(LONGEST_JOIN)]);
  const leaveError = await callLeaveBattleApi(battleId, gameID);
  if (!leaveError) {
    void session.joining.then(() => confirmLeft(battleId));
  }
  return leaveError;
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
  const isPlain = !isContest && !isLeague;
  if (isPlain && params.battleId !== undefined && mayRun(session.state.get())) {
    declineSearch(params.battleId, { isKnown: isKnown(session), isRefundPromised });
    leaveDeclinedSearch(params.battleId, session.joining);
  }
}
