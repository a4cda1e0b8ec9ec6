import { ownMatchesOf } from '@app/battles/prizes/ownMatches';
import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { Logger } from '@app/connection/battleLog';
import { isRoute } from '@app/navigation/actions';
import type { MatchmakingParams } from '@app/navigation/matchmakingParams';
import { BATTLE_TYPE, CONTEST_TYPE } from '@app/protocol/lobby/vocabulary';
import {
  callJoinBattleApi,
  callJoinLeaderboardTournamentApi,
  cleanAndResetToHome,
  clearMatchmakingReducerForNextSearch,
  JOIN_FAILED,
  type JoinOutcome,
  showToastAndGoToLobby,
} from '@app/server/search';
import {
  cancelSearch,
  isDue,
  joinWhenFree,
  playerSearch,
  want,
  wantNothing,
} from '@app/server/searchLine';
import { subjectId, type Wish } from '@app/server/searchRules';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { vibrate } from '@device/phone/vibration';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { dispatchAction } from '@platform/core/store';
import { ShowToast } from '@platform/core/utils/messages';
import { CleverTapEvents, MixpanelEvents } from '../events';
import { handOverToTable } from './handOver';
import { LinkCheck } from './LinkCheck';
import { loadTable } from './loadTable';
import { handleUpsellOnContestSearchTimeout, showLeaderboardEndedModal } from './searchTimeout';

const VIBRATION = 400;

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

/** What the player wants of this screen; nothing once its search has ended, or he has. */
export function wishOf(
  { battleId, tournamentId }: SearchParams,
  { wish } = playerSearch.get(),
): Wish | undefined {
  return wish?.id === subjectId(battleId, tournamentId) ? wish : undefined;
}

/** The join of each press, once the link is good enough and the table's code is there. */
export function createJoin(params: SearchParams) {
  const { battleId, tournamentId } = params;
  let press = 0;
  let isGone = false;
  const isAwaited = () => isDue(press);
  const canLeave = () => {
    const { isContest, isLeague } = readSearch(params);
    return !isContest && !isLeague;
  };
  const send = async (isWanted: () => boolean): Promise<JoinOutcome> => {
    const { isLeague, battleType, gameID } = readSearch(params);
    if (isLeague && tournamentId !== undefined) {
      return callJoinLeaderboardTournamentApi(tournamentId, isWanted);
    }
    if (battleType !== undefined && battleId !== undefined) {
      return callJoinBattleApi(battleId, gameID, isWanted);
    }
    // A link has led here, and the lobby's cards have not come.
    showToastAndGoToLobby(JOIN_FAILED);
    return 'refused';
  };
  const linkCheck = new LinkCheck(isAwaited, async () => {
    const current = press;
    if (await loadTable(isAwaited)) {
      await joinWhenFree(current, send);
    }
  });
  return {
    linkCheck,
    /** The player has pressed; whatever was said about the last search is gone. */
    start() {
      updateDialogAction(MODAL_TYPE.NONE, {});
      press = want(subjectId(battleId, tournamentId), canLeave());
      linkCheck.start();
    },
    /** The screen is gone. A contest that was minimised before its link was found good is joined. */
    stop() {
      isGone = true;
      if (isAwaited() && canLeave()) {
        wantNothing();
      }
    },
    /** The last search is over, and the player still looks at its end. */
    hasEnded: () => !isGone && !wishOf(params),
  };
}

/**
 * The server let go of a search that ran, perhaps since the player has left it in another window.
 * A league's game has been paid for: its search goes on without a word. All others cost a new fee,
 * and nobody pays without a press.
 */
export function followEndedSearch(params: SearchParams, startSearching: () => void): void {
  const { battleType, isLeague } = readSearch(params);
  const { battleId } = params;
  const onRetry = () => {
    mixpanelEvent(MixpanelEvents.MPF_MATCHMAKING_RETRY_ON_IDLE, { battleType, battleId });
    startSearching();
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

export function endWithoutMatch(
  params: SearchParams,
  startSearching: () => void,
  isAwaited: () => boolean,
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
  const onRetry = () => {
    clearMatchmakingReducerForNextSearch();
    startSearching();
  };
  if (isContest) {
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

export function goToTable(params: SearchParams): void {
  const { battleTemplate, gameID, handOver } = readSearch(params);
  const details = { ...battleTemplate, gameID };
  cleverTapEvent(CleverTapEvents.CASUAL_BATTLE_MATCH_FOUND, details);
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_MATCH_FOUND, { ...details, ...eventFieldsOf(params) });
  vibrate(VIBRATION);
  handOverToTable(handOver);
}

/** "Cancel": until the server has let the player go, the search stays on screen. */
export async function leave(params: SearchParams, from: string): Promise<void> {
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
  if (isRoute(ROUTE_NAMES.GameSearch) && !playerSearch.get().wish) {
    cleanAndResetToHome();
  }
}
