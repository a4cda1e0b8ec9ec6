/**
 * Handles the status of the player's search or game. The lobby server sends it after each change, and
 * when the app requests it.
 *
 * 1. If the player has forfeited the reported game, the status counts as "no search"
 *    (`forfeitedGame.ts`).
 * 2. "Searching" right after "match found" for the same battle is outdated, and is ignored.
 * 3. `playerSearch.ts` updates its record, and hides searches that the player no longer wants.
 * 4. `statusSteps.ts` chooses what the app does now, depending on the current screen.
 */

import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { getNavigation, isRoute, resetToScreen } from '@app/navigation/actions';
import { openGameTable } from '@app/navigation/openTable';
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { SEARCH_STATUS, type SearchStatus } from '@app/protocol/lobby/vocabulary';
import { MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { LOADER_ITEM } from '@app/store/dialogKinds';
import { rootStore } from '@app/store/rootStore';
import { getCurrentSearchState, isMatched } from '@app/store/searchStatus';
import { hasResult } from '@app/store/table/gameTableReducer';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { monotonicNow } from '@device/tools/monotonic';
import { playerLifetime } from '@platform/core/lifetime';
import type { RouteParams } from '@platform/core/routes';
import { dataChanged } from '@platform/core/serverData';
import { sendAction } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import { MixpanelEvents } from './events';
import { syncForfeitedGame } from './forfeitedGame';
import { handleStatus, loadStoredSearch, playerSearch, withoutSearch } from './playerSearch';
import { requestStatus } from './requestStatus';
import { subjectId } from './searchRules';
import { chooseSteps, type StatusContext, type StatusStep } from './statusSteps';

/** For this long after "match found", a status from before it can still arrive. */
const LATE_STATUS_MS = 2000;

interface AcceptedStatus {
  /** The battle or league, as `subjectId` returns it. */
  id?: string;
  status: SearchStatus;
  /** Time of its arrival on the monotonic clock. */
  time: number;
}

const last = playerLifetime.createResettable(() => ({
  /** The last status that was not ignored. */
  accepted: undefined as AcceptedStatus | undefined,
  /** Battle whose search continues, or still starts, while the player uses other screens. */
  minimisedSearch: undefined as string | undefined,
  /** URL of the game that the app must not open by itself: see `ignoreRunningGame`. */
  leftGame: undefined as string | undefined,
}));

/** Keeps the search screen closed while this search continues. A match that it finds still opens. */
export function minimiseSearch(battleId: string | number): void {
  last.minimisedSearch = String(battleId);
}

/** Call this when the search screen opens: from then on, it shows the search again. */
export function endMinimisedSearch(): void {
  last.minimisedSearch = undefined;
}

/**
 * Keeps the app from opening this game again by itself, although the server reports it as running. The
 * player has opened it in another window, or its table can't be reached.
 */
export function ignoreRunningGame(battleURL: string): void {
  last.leftGame = battleURL;
}

/** Opens the player's running game or search, if there is one, even after `ignoreRunningGame`. */
export function resumeGameHere(): void {
  last.leftGame = undefined;
  requestStatus();
}

const OVER: readonly SearchStatus[] = [SEARCH_STATUS.IDLE, SEARCH_STATUS.IDLE_MESSAGE];

/** Returns whether the player has no search and no game. That is also assumed before the first status. */
const isIdle = (accepted?: AcceptedStatus) => OVER.includes(accepted?.status ?? 'IDLE');

/**
 * Returns whether a fee, a refund or a prize has been booked between two statuses. It may have been for
 * a search or game on another phone.
 */
function hasMovedMoney(previous: AcceptedStatus | undefined, next: AcceptedStatus): boolean {
  if (next.status === SEARCH_STATUS.IDLE_MESSAGE) {
    return true;
  }
  return isIdle(previous) !== isIdle(next) || (!isIdle(next) && previous?.id !== next.id);
}

/** Returns whether the next status is outdated, because it is from before the found match. */
export function shouldSkipUpdate(
  previous: AcceptedStatus | undefined,
  next: SearchStatus,
): boolean {
  return (
    previous !== undefined &&
    monotonicNow() - previous.time <= LATE_STATUS_MS &&
    isMatched(previous.status) &&
    next === SEARCH_STATUS.SEARCHING
  );
}

/** Handles a status of the player's search or game, as described at the top of this file. */
export async function processGameSearchMsg(received: BattleMatchStatus): Promise<void> {
  const [isOver] = await Promise.all([syncForfeitedGame(received.battleURL), loadStoredSearch()]);
  const isLeftGame = received.battleURL === last.leftGame;
  const known = isOver ? withoutSearch(received) : received;
  const { battleTemplate, leaderboardInfo } = known;
  const id = subjectId(battleTemplate?.templateId, leaderboardInfo?.tournamentId);
  if (last.accepted?.id === id && shouldSkipUpdate(last.accepted, statusOf(known))) {
    mixpanelEvent(MixpanelEvents.SKIPPING_STATUS_UPDATE);
    // The status may be correct after all, and the server won't repeat it, so request it again.
    setTimeout(requestStatus, LATE_STATUS_MS);
    return;
  }
  const accepted = { id, status: statusOf(known), time: monotonicNow() };
  // The table reports the result of its game itself.
  if (hasMovedMoney(last.accepted, accepted) && !isRoute(ROUTE_NAMES.GameTable)) {
    dataChanged('money');
  }
  if (isIdle(last.accepted) && playerSearch.get().intent?.id !== last.minimisedSearch) {
    // The player no longer waits for this search. If it starts after all, show it.
    endMinimisedSearch();
  }
  last.accepted = accepted;
  const frame = handleStatus(known, statusOf(known));
  const status = statusOf(frame);
  const context = { ...statusContextOf(frame, status), isLeftGame };
  if (status === SEARCH_STATUS.RESUME_GAME) {
    const isSeachScreen = context.screen === 'search';
    mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_RECONN, { isSeachScreen });
  }
  if (isMatched(status)) {
    // The minimised search is over. The next one has to be shown, even for the same battle.
    endMinimisedSearch();
  }
  const steps = chooseSteps(context);
  if (steps.length === 0) {
    return;
  }
  if (!isLeftGame) {
    last.leftGame = undefined;
  }
  for (const step of steps) {
    STEP_HANDLERS[step](frame);
  }
}

const statusOf = ({ status, message, isRunning }: BattleMatchStatus) =>
  getCurrentSearchState(status, message, isRunning);

function statusContextOf(
  frame: BattleMatchStatus,
  status: SearchStatus,
): Omit<StatusContext, 'isLeftGame'> {
  const { battleTemplate, battleURL } = frame;
  const { gameTable, gameSearch } = rootStore.getState();
  const isOnSearch = isRoute(ROUTE_NAMES.GameSearch);
  const isOnTable = isRoute(ROUTE_NAMES.GameTable);
  const isMinimised = last.minimisedSearch === battleTemplate?.templateId;
  return {
    status,
    screen: isOnSearch ? 'search' : isOnTable ? 'table' : 'other',
    isOtherSearch: isOnSearch && !isShown(frame),
    minimised: last.minimisedSearch ? (isMinimised ? 'this' : 'other') : undefined,
    // A contest that the player joined earlier may start while the last game's result is shown.
    isNextGame:
      isOnTable && hasResult({ gameTable }) && battleURL !== gameSearch.gameState.battleURL,
  };
}

/**
 * Returns whether the search screen was opened for this search. The player may have started another
 * one in a second window. Then that one has to be shown, because the player pays for it and may want
 * to cancel it.
 */
function isShown({ battleTemplate, leaderboardInfo }: BattleMatchStatus): boolean {
  const params: RouteParams['GameSearch'] = getNavigation()?.getCurrentRoute()?.params ?? {};
  const running = subjectId(battleTemplate?.templateId, leaderboardInfo?.tournamentId);
  return !running || subjectId(params.battleId, params.tournamentId) === running;
}

const STEP_HANDLERS: Record<StatusStep, (frame: BattleMatchStatus) => void> = {
  notifyTable: ({ message }) =>
    gameTableVariables.GameTableWebsocketManager?.onGameGone(message?.message),
  store(frame) {
    const hasMessage = statusOf(frame) === SEARCH_STATUS.IDLE_MESSAGE;
    const stored = hasMessage ? frame : { ...frame, random: Date.now() };
    sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, stored);
  },
  showEndMessage({ message }) {
    if (message?.message) {
      showToastMessage(message.message);
    }
  },
  showSearchRunningToast,
  openSearch(frame) {
    const { battleId, tournamentId, battleType } = subjectOf(frame);
    if (battleId || tournamentId) {
      const gameID = frame.battleTemplate?.gameId;
      const search = { battleId, tournamentId, gameID, callJoinApi: false, battleType };
      resetToScreen(ROUTE_NAMES.GameSearch, search);
    }
  },
  openTable(frame) {
    const self = frame.players.find(({ userId }) => userId === frame.selfUserId);
    const { totalMatches = 0, matchesLeft = 0 } = self ?? {};
    const game = { ...subjectOf(frame), totalMatches, matchesLeft };
    openGameTable(game, LOADER_ITEM.RECONNECTING);
  },
};

const subjectOf = ({ battleTemplate, leaderboardInfo, battleType }: BattleMatchStatus) => ({
  battleId: battleTemplate?.templateId ?? '',
  tournamentId: leaderboardInfo?.tournamentId || '',
  battleType,
});

export function showSearchRunningToast(): void {
  showToastMessage('You are already searching for another game');
}
