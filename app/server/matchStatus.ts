import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { getNavigation, isRoute, resetToScreen } from '@app/navigation/actions';
import { openGameTable } from '@app/navigation/openTable';
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { MATCH_STATUS, SEARCH_STATUS, type SearchStatus } from '@app/protocol/lobby/vocabulary';
import { MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { LOADER_ITEM } from '@app/store/dialogKinds';
import { rootStore } from '@app/store/rootStore';
import { getCurrentSearchState, isMatched } from '@app/store/searchStatus';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { monotonicNow } from '@device/tools/monotonic';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { playerLifetime } from '@platform/core/lifetime';
import type { RouteParams } from '@platform/core/routes';
import { dispatchAction, sendAction } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import {
  allLeft,
  askForStatus,
  awaitsRefund,
  findDeclined,
  leaveDeclinedSearch,
} from './declinedSearch';
import { MixpanelEvents } from './events';
import { reportForfeit } from './forfeitedGame';

/** For this long after a found match, a status of the search before it may still arrive. */
const LATE_STATUS_TIME = 2000;

interface AcceptedStatus {
  status: SearchStatus;
  /** By the monotonic clock. */
  time: number;
}

const last = playerLifetime.keep(() => ({
  accepted: undefined as AcceptedStatus | undefined,
  /** The battle whose search goes on while the player looks around in the app. */
  minimisedSearch: undefined as string | undefined,
  /** The address of the game that only the player himself goes back to. */
  leftGame: undefined as string | undefined,
  /** Who waits for the next status. */
  asking: [] as ((status: SearchStatus) => void)[],
}));

/** What the server says next about the player's search, however long the line is down. */
export function nextStatus(): Promise<SearchStatus> {
  askForStatus();
  return new Promise((answer) => {
    last.asking.push(answer);
  });
}

/** The player isn't led back to this search, but into the match that it finds. */
export function minimiseSearch(battleId: string | number): void {
  last.minimisedSearch = String(battleId);
}

/**
 * No word of the server leads back to this game: he has seen its result, or plays it in another
 * window, and the two would take it from each other.
 */
export function stayAwayFrom(battleURL: string): void {
  last.leftGame = battleURL;
}

export function takeBackGame(): void {
  last.leftGame = undefined;
  askForStatus();
}

export function shouldSkipUpdate(
  previous: AcceptedStatus | undefined,
  next: SearchStatus,
): boolean {
  return (
    previous !== undefined &&
    monotonicNow() - previous.time <= LATE_STATUS_TIME &&
    isMatched(previous.status) &&
    next === SEARCH_STATUS.SEARCHING
  );
}

/**
 * False while the server still has a search, a match or a game that the player has given up: until it
 * is over, he gets into no other.
 */
export async function isFreeToJoin(): Promise<boolean> {
  await allLeft();
  if (!(await reportForfeit())) {
    return false;
  }
  if (!(await awaitsRefund())) {
    return true;
  }
  let status = await nextStatus();
  if (status === SEARCH_STATUS.SEARCHING) {
    // It is being left since this moment.
    await allLeft();
    status = await nextStatus();
  }
  const isRunning = status === SEARCH_STATUS.SEARCHING || status === SEARCH_STATUS.MATCH_FOUND;
  return !(isRunning && (await awaitsRefund()));
}

/** What was given up for a promised refund is over for the player, whatever the server still does. */
function endGivenUp(frame: BattleMatchStatus): BattleMatchStatus {
  if (frame.status === MATCH_STATUS.SEARCHING) {
    leaveDeclinedSearch(frame.battleTemplate?.templateId ?? '');
  } else {
    // It may have been called off by now.
    dispatchAction(fetchCurrentBalanceAction());
  }
  return { ...frame, status: MATCH_STATUS.IDLE, message: null };
}

/** Takes a status of the player's search: stores it, and leads to it from elsewhere in the app. */
export async function processGameSearchMsg(received: BattleMatchStatus): Promise<void> {
  const declined = await findDeclined(received);
  const frame = declined?.isRefundPromised ? endGivenUp(received) : received;
  const reported = getCurrentSearchState(received.status, received.message, received.isRunning);
  for (const answer of last.asking.splice(0)) {
    answer(reported);
  }
  const status = frame === received ? reported : SEARCH_STATUS.IDLE;
  if (shouldSkipUpdate(last.accepted, status)) {
    mixpanelEvent(MixpanelEvents.SKIPPING_STATUS_UPDATE);
    return;
  }
  last.accepted = { status, time: monotonicNow() };

  const isOnTable = isRoute(ROUTE_NAMES.GameTable);
  if (isOnTable && !isMatched(status)) {
    gameTableVariables.GameTableWebsocketManager?.onGameGone(frame.message?.message);
  }
  // The search screen acts on what is stored, and the table has its own socket.
  const isOnSearch = isRoute(ROUTE_NAMES.GameSearch);
  const isElsewhere = !isOnTable && !isOnSearch;
  if (status === SEARCH_STATUS.RESUME_GAME) {
    mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_RECONN, { isSeachScreen: isOnSearch });
  }
  if (isElsewhere && isMatched(status) && frame.battleURL === last.leftGame) {
    return;
  }
  last.leftGame = undefined;
  const isNextMatch = isOnTable && isMatched(status) && followsShownResult(frame);
  if (status === SEARCH_STATUS.IDLE_MESSAGE) {
    sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, frame);
  } else if (status !== SEARCH_STATUS.IDLE || !isOnTable) {
    sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, { ...frame, random: Date.now() });
  }
  const endsMinimised = status === SEARCH_STATUS.IDLE && last.minimisedSearch !== undefined;
  if (isElsewhere && (status === SEARCH_STATUS.IDLE_MESSAGE || endsMinimised)) {
    tellOfEnd(frame);
  }
  const isOtherSearch = isOnSearch && !isShown(frame);
  if (isOtherSearch && status === SEARCH_STATUS.SEARCHING) {
    sayThatSearchRuns();
  }
  if (isOtherSearch || status !== SEARCH_STATUS.SEARCHING) {
    last.minimisedSearch = undefined;
  }
  if (isNextMatch || isElsewhere || isOtherSearch) {
    leadTo(status, frame, declined !== undefined);
  }
}

export function sayThatSearchRuns(): void {
  showToastMessage('You are already searching for another game');
}

/**
 * Whether the search screen was opened for this search. The player may have begun another one in a
 * second window, and has to see what he pays for and can cancel.
 */
function isShown({ battleTemplate, leaderboardInfo }: BattleMatchStatus): boolean {
  const params: RouteParams['GameSearch'] = getNavigation()?.getCurrentRoute()?.params ?? {};
  const [shown, running] = leaderboardInfo?.tournamentId
    ? [params.tournamentId, leaderboardInfo.tournamentId]
    : [params.battleId, battleTemplate?.templateId];
  return !running || String(shown) === String(running);
}

/** A contest joined before may begin while the player still looks at the last game's result. */
function followsShownResult({ battleURL }: BattleMatchStatus): boolean {
  const { gameTable, gameSearch } = rootStore.getState();
  return gameTable.endGameScreenVisible && battleURL !== gameSearch.gameState.battleURL;
}

function leadTo(status: SearchStatus, frame: BattleMatchStatus, isDeclined: boolean): void {
  const { battleTemplate, battleType, leaderboardInfo, players, selfUserId } = frame;
  const battleId = battleTemplate?.templateId ?? '';
  const tournamentId = leaderboardInfo?.tournamentId || '';
  const isMinimised = battleId !== '' && battleId === last.minimisedSearch;
  if (status === SEARCH_STATUS.SEARCHING && (battleId || tournamentId) && !isMinimised) {
    if (isDeclined) {
      leaveDeclinedSearch(battleId);
    } else {
      const gameID = battleTemplate?.gameId;
      const search = { battleId, tournamentId, gameID, callJoinApi: false, battleType };
      resetToScreen(ROUTE_NAMES.GameSearch, search);
    }
  }
  if (isMatched(status)) {
    const self = players.find(({ userId }) => userId === selfUserId);
    const { totalMatches = 0, matchesLeft = 0 } = self ?? {};
    openGameTable(
      { battleId, tournamentId, battleType, totalMatches, matchesLeft },
      LOADER_ITEM.RECONNECTING,
    );
  }
}

/** Nobody was found, and the fee is back. */
function tellOfEnd({ message }: BattleMatchStatus): void {
  if (message?.message) {
    showToastMessage(message.message);
  }
  dispatchAction(fetchCurrentBalanceAction());
}
