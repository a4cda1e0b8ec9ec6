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
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { playerLifetime } from '@platform/core/lifetime';
import type { RouteParams } from '@platform/core/routes';
import { dispatchAction, sendAction } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import { MixpanelEvents } from './events';
import { syncForfeitedGame } from './forfeitedGame';
import { handleStatus, loadStoredSearch, withoutSearch } from './playerSearch';
import { requestStatus } from './requestStatus';
import { subjectId } from './searchRules';
import { chooseSteps, type StatusContext, type StatusStep } from './statusSteps';

/** For this long after a found match, a status of the search before it may still arrive. */
const LATE_STATUS_TIME = 2000;

interface AcceptedStatus {
  id?: string;
  status: SearchStatus;
  /** By the monotonic clock. */
  time: number;
}

const last = playerLifetime.createResettable(() => ({
  accepted: undefined as AcceptedStatus | undefined,
  /** The battle whose search goes on while the player looks around in the app. */
  minimisedSearch: undefined as string | undefined,
  /** The address of the game that only the player himself goes back to. */
  leftGame: undefined as string | undefined,
}));

/** The player isn't led back to this search, but into the match that it finds. */
export function minimiseSearch(battleId: string | number): void {
  last.minimisedSearch = String(battleId);
}

/**
 * No word of the server leads back to this game: he plays it in another window, and the two would
 * take it from each other.
 */
export function ignoreRunningGame(battleURL: string): void {
  last.leftGame = battleURL;
}

export function resumeGameHere(): void {
  last.leftGame = undefined;
  requestStatus();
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

/** Takes a status of the player's search: what he has given up is over for all screens. */
export async function processGameSearchMsg(received: BattleMatchStatus): Promise<void> {
  const [isOver] = await Promise.all([syncForfeitedGame(received.battleURL), loadStoredSearch()]);
  const isLeftGame = received.battleURL === last.leftGame;
  const known = isOver ? withoutSearch(received) : received;
  const { battleTemplate, leaderboardInfo } = known;
  const id = subjectId(battleTemplate?.templateId, leaderboardInfo?.tournamentId);
  if (last.accepted?.id === id && shouldSkipUpdate(last.accepted, statusOf(known))) {
    mixpanelEvent(MixpanelEvents.SKIPPING_STATUS_UPDATE);
    // Nothing else would tell of it, were it true all the same.
    setTimeout(requestStatus, LATE_STATUS_TIME);
    return;
  }
  last.accepted = { id, status: statusOf(known), time: monotonicNow() };
  const frame = handleStatus(known, statusOf(known));
  const status = statusOf(frame);
  const news = { ...statusContextOf(frame, status), isLeftGame };
  if (status === SEARCH_STATUS.RESUME_GAME) {
    const isSeachScreen = news.screen === 'search';
    mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_RECONN, { isSeachScreen });
  }
  const steps = chooseSteps(news);
  if (steps.length === 0) {
    return;
  }
  if (!isLeftGame) {
    last.leftGame = undefined;
  }
  if (news.isOtherSearch || status !== SEARCH_STATUS.SEARCHING) {
    last.minimisedSearch = undefined;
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
    // A contest joined before may begin while the player still looks at the last game's result.
    isNextGame:
      isOnTable && hasResult({ gameTable }) && battleURL !== gameSearch.gameState.battleURL,
  };
}

/**
 * Whether the search screen was opened for this search. The player may have begun another one in a
 * second window, and has to see what he pays for and can cancel.
 */
function isShown({ battleTemplate, leaderboardInfo }: BattleMatchStatus): boolean {
  const params: RouteParams['GameSearch'] = getNavigation()?.getCurrentRoute()?.params ?? {};
  const running = subjectId(battleTemplate?.templateId, leaderboardInfo?.tournamentId);
  return !running || subjectId(params.battleId, params.tournamentId) === running;
}

const STEP_HANDLERS: Record<StatusStep, (frame: BattleMatchStatus) => void> = {
  giveUpTable: ({ message }) =>
    gameTableVariables.GameTableWebsocketManager?.onGameGone(message?.message),
  store(frame) {
    const hasMessage = statusOf(frame) === SEARCH_STATUS.IDLE_MESSAGE;
    const stored = hasMessage ? frame : { ...frame, random: Date.now() };
    sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, stored);
  },
  /** Nobody was found, and the fee is back. */
  tellOfEnd({ message }) {
    if (message?.message) {
      showToastMessage(message.message);
    }
    dispatchAction(fetchCurrentBalanceAction());
  },
  sayThatSearchRuns: showSearchRunningToast,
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
