import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { isRoute, resetToScreen } from '@app/navigation/actions';
import { openGameTable } from '@app/navigation/openTable';
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { SEARCH_STATUS, type SearchStatus } from '@app/protocol/lobby/vocabulary';
import { MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { LOADER_ITEM } from '@app/store/dialogKinds';
import { rootStore } from '@app/store/rootStore';
import { getCurrentSearchState } from '@app/store/searchStatus';
import { monotonicNow } from '@device/monotonic';
import { playerLifetime } from '@platform/core/lifetime';
import type { RouteParams } from '@platform/core/routes';
import { sendAction } from '@platform/core/store';
import { askForStatus, isDeclined, leaveDeclinedSearch } from './declinedSearch';
import { MixpanelEvents } from './events';

/** For this long after a found match, a status of the search before it may still arrive. */
const LATE_STATUS_TIME = 2000;

interface AcceptedStatus {
  status: SearchStatus;
  /** By the monotonic clock. */
  time: number;
}

const last = playerLifetime.keep(() => ({ accepted: undefined as AcceptedStatus | undefined }));
const asking: ((status: SearchStatus) => void)[] = [];

/** What the server says next about the player's search, however long the line is down. */
export function nextStatus(): Promise<SearchStatus> {
  askForStatus();
  return new Promise((answer) => {
    asking.push(answer);
  });
}

export function shouldSkipUpdate(
  previous: AcceptedStatus | undefined,
  nextStatus: SearchStatus,
): boolean {
  return (
    previous !== undefined &&
    monotonicNow() - previous.time <= LATE_STATUS_TIME &&
    isMatched(previous.status) &&
    nextStatus === SEARCH_STATUS.SEARCHING
  );
}

function isMatched(status: SearchStatus): boolean {
  return status === SEARCH_STATUS.MATCH_FOUND || status === SEARCH_STATUS.RESUME_GAME;
}

/** Takes a status of the player's search: stores it, and leads to it from elsewhere in the app. */
export function processGameSearchMsg(frame: BattleMatchStatus): void {
  const status = getCurrentSearchState(frame.status, frame.message, frame.isRunning);
  for (const answer of asking.splice(0)) {
    answer(status);
  }
  if (shouldSkipUpdate(last.accepted, status)) {
    mixpanelEvent(MixpanelEvents.SKIPPING_STATUS_UPDATE);
    return;
  }
  last.accepted = { status, time: monotonicNow() };

  const isOnTable = isRoute(ROUTE_NAMES.GameTable);
  const isNextMatch = isOnTable && isMatched(status) && followsShownResult(frame);
  if (status === SEARCH_STATUS.IDLE_MESSAGE) {
    sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, frame);
  } else if (status !== SEARCH_STATUS.IDLE || !isOnTable) {
    sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, { ...frame, random: Date.now() });
  }
  // The search screen acts on what is stored, and the table has its own socket.
  if (isNextMatch || (!isOnTable && !isRoute(ROUTE_NAMES.GameSearch))) {
    leadTo(status, frame);
  }
}

/** A contest joined before may begin while the player still looks at the last game's result. */
function followsShownResult({ battleURL }: BattleMatchStatus): boolean {
  const { gameTable, gameSearch } = rootStore.getState();
  return gameTable.endGameScreenVisible && battleURL !== gameSearch.gameState.battleURL;
}

function leadTo(status: SearchStatus, frame: BattleMatchStatus): void {
  const { battleTemplate, battleType, leaderboardInfo, players, selfUserId } = frame;
  const battleId = battleTemplate?.templateId ?? '';
  const tournamentId = leaderboardInfo?.tournamentId || '';
  if (status === SEARCH_STATUS.SEARCHING && (battleId || tournamentId)) {
    const gameID = battleTemplate?.gameId;
    void leadToSearch({ battleId, tournamentId, gameID, callJoinApi: false, battleType });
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

async function leadToSearch(params: RouteParams['GameSearch'] & { battleId: string }) {
  if (await isDeclined(params.battleId)) {
    await leaveDeclinedSearch(params.battleId);
  } else {
    resetToScreen(ROUTE_NAMES.GameSearch, params);
  }
}
