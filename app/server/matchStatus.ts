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
import { allLeft, askForStatus, endDeclined, isStillHeld } from './declinedSearch';
import { MixpanelEvents } from './events';
import { isForfeited, reportForfeit } from './forfeitedGame';
import { chooseSteps, type StatusNews, type StatusStep } from './statusSteps';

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

/** The server is asked so often whether a search that the player has given up is over. */
const MOST_LOOKS = 2;

/**
 * False while the server still holds the player to a search or match that he has given up: until it is
 * over, he gets into no other. Whether a game that he has left lets him go, his join will tell.
 */
export async function isFreeToJoin(): Promise<boolean> {
  await Promise.all([allLeft(), reportForfeit()]);
  for (let looks = 0; looks < MOST_LOOKS && (await isStillHeld()); looks += 1) {
    await nextStatus();
    // A search that still ran is being left since this moment.
    await allLeft();
  }
  return !(await isStillHeld());
}

/** In place of what is over: the search screen may wait for the next match already. */
const NOTHING = {
  status: MATCH_STATUS.IDLE,
  message: null,
  players: [],
  battleTemplate: null,
  contestDetails: null,
  leaderboardInfo: null,
  battleURL: '',
};

/** Takes a status of the player's search: whatever he has given up is over for him. */
export async function processGameSearchMsg(received: BattleMatchStatus): Promise<void> {
  const hasLeftGame = await isForfeited(received.battleURL);
  const isOver = hasLeftGame || (await endDeclined(received));
  const frame = isOver ? { ...received, ...NOTHING } : received;
  // Who waits may be leaving this very search, and has to hear that it still runs.
  const reported = hasLeftGame ? frame : received;
  for (const answer of last.asking.splice(0)) {
    answer(statusOf(reported));
  }
  const status = statusOf(frame);
  if (shouldSkipUpdate(last.accepted, status)) {
    mixpanelEvent(MixpanelEvents.SKIPPING_STATUS_UPDATE);
    return;
  }
  last.accepted = { status, time: monotonicNow() };
  const news = newsOf(frame, status);
  if (status === SEARCH_STATUS.RESUME_GAME) {
    const isSeachScreen = news.screen === 'search';
    mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_RECONN, { isSeachScreen });
  }
  const steps = chooseSteps(news);
  if (steps.length === 0) {
    return;
  }
  last.leftGame = undefined;
  if (news.isOtherSearch || status !== SEARCH_STATUS.SEARCHING) {
    last.minimisedSearch = undefined;
  }
  for (const step of steps) {
    TAKE[step](frame);
  }
}

const statusOf = ({ status, message, isRunning }: BattleMatchStatus) =>
  getCurrentSearchState(status, message, isRunning);

function newsOf(frame: BattleMatchStatus, status: SearchStatus): StatusNews {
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
    isLeftGame: battleURL === last.leftGame,
    // A contest joined before may begin while the player still looks at the last game's result.
    isNextGame:
      isOnTable && gameTable.endGameScreenVisible && battleURL !== gameSearch.gameState.battleURL,
  };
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

const TAKE: Record<StatusStep, (frame: BattleMatchStatus) => void> = {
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
  sayThatSearchRuns,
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

export function sayThatSearchRuns(): void {
  showToastMessage('You are already searching for another game');
}
