import { mixpanelEvent } from '@app/config/analytics';
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { BATTLE_TYPE, MATCH_STATUS, type SearchStatus } from '@app/protocol/lobby/vocabulary';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { rootStore } from '@app/store/rootStore';
import { monotonicNow } from '@device/tools/monotonic';
import { createStateHolder } from '@device/tools/stateHolder';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { CACHE, cacheGetObjectData, cacheStoreObjectData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { dispatchAction } from '@platform/core/store';
import { backoffDelay } from '@platform/core/utils/backoffDelay';
import { MixpanelEvents } from './events';
import { sendForfeit } from './forfeitedGame';
import { requestStatus } from './requestStatus';
import {
  callLeaveBattleApi,
  JOIN_FAILED,
  type JoinOutcome,
  leaveInBackground,
} from './searchCalls';
import {
  applyStatus,
  CALL_LIFETIME_MS,
  isEndStillRelevant,
  isUnwanted,
  type Leave,
  leaveRetryDelay,
  NO_SEARCH,
  nextCall,
  restore,
  type SearchIntent,
  type SearchState,
  subjectId,
  toStored,
  withIntent,
  withJoin,
  withLeave,
  withoutIntent,
  withoutJoin,
  withoutLeave,
} from './searchRules';
import { showToastAndGoToLobby } from './shownSearch';

/** For so many milliseconds the player waits for his join, or for the search that he cancels. */
const JOIN_WAIT_MS = 15_000;
/** And for so many more once the leave is out. */
const LEAVE_WAIT_MS = 30_000;
/** The status of a search follows the answer to its join sooner than that, or was lost. */
const STATUS_TIMEOUT_MS = 2000;
const MAX_JOINS = 3;

const STILL_HELD = 'Your last match is still being called off. Please try again in a moment.';

type SendJoin = (shouldContinue: () => boolean) => Promise<JoinOutcome>;
interface ReadyJoin {
  attempt: number;
  send: SendJoin;
  /** Those of this press that found the server busy. */
  joinsBefore: number;
}

/** For all who want to know; only the functions below change it. */
export const playerSearch = createStateHolder<SearchState>(NO_SEARCH);

const pending = playerLifetime.createResettable(() => ({
  loaded: undefined as Promise<void> | undefined,
  saved: Promise.resolve(),
  /** The press whose join may go out. */
  ready: undefined as ReadyJoin | undefined,
  /** Leaves in a row that did not end anything. */
  failures: 0,
  /** Who waits for the server's next word. */
  statusWaiters: [] as (() => void)[],
}));
playerLifetime.onEnd(() => playerSearch.update(NO_SEARCH));

/** Never starts anew: what still waits for an old press must not take a later one for its own. */
let lastAttempt = 0;
function newAttempt(): number {
  lastAttempt += 1;
  return lastAttempt;
}

function intentOf(attempt: number): SearchIntent | undefined {
  const { intent } = playerSearch.get();
  return intent?.attempt === attempt ? intent : undefined;
}

/** Reads what the last run of the app has left, before anything else is read or written. */
export function loadStoredSearch(): Promise<void> {
  pending.loaded ??= playerLifetime
    .settleUnlessEnded(cacheGetObjectData<SearchState>(CACHE.PLAYER_SEARCH))
    .then((stored) => {
      if (stored) {
        playerSearch.update(restore(stored, playerSearch.get(), monotonicNow(), newAttempt()));
        forgetJoins();
      }
    });
  return pending.loaded;
}

/** By then a join has arrived, or never will: it is forgotten once the server doesn't speak of it. */
function forgetJoins(): void {
  setTimeout(() => {
    if (playerSearch.get().pendingJoins.some(({ isSeen }) => !isSeen)) {
      requestStatus();
    }
  }, CALL_LIFETIME_MS);
}

function change(search: SearchState): void {
  playerSearch.update(search);
  pending.saved = Promise.all([pending.saved, loadStoredSearch()]).then(() =>
    cacheStoreObjectData(CACHE.PLAYER_SEARCH, toStored(playerSearch.get(), monotonicNow())),
  );
  sendNextCall();
}

/** Sends what has to go out now. */
function sendNextCall(): void {
  const search = playerSearch.get();
  const call = nextCall(search, monotonicNow());
  if (call === 'join') {
    const { ready } = pending;
    if (search.intent && search.intent.attempt === ready?.attempt) {
      void join(search.intent, ready);
    }
  } else if (call) {
    void leave(search.status.id ?? '', call === 'leaveByHand');
  }
}

/** He has pressed Play, and wants nothing else any more. Answers the number of the press. */
export function requestSearch(id: string, canLeave: boolean): number {
  const attempt = newAttempt();
  change(withIntent(playerSearch.get(), { id, attempt, canLeave }, monotonicNow()));
  return attempt;
}

/** He still waits for the join of this press. */
export const isJoinPending = (attempt: number): boolean => intentOf(attempt)?.stage === 'due';

/** His join goes out once nothing else holds him; after a while he hears that something does. */
export async function joinWhenFree(
  attempt: number,
  send: SendJoin,
  joinsBefore = 0,
): Promise<void> {
  setTimeout(() => {
    if (isJoinPending(attempt)) {
      dropSearchAndShowLobby(attempt, STILL_HELD);
    }
  }, JOIN_WAIT_MS);
  await sendForfeit();
  const { intent, pendingLeaves, status } = playerSearch.get();
  if (!intent || !isJoinPending(attempt)) {
    return;
  }
  pending.ready = { attempt, send, joinsBefore };
  for (const { battleId, sentAt } of pendingLeaves) {
    if (battleId === intent.id) {
      setTimeout(sendNextCall, sentAt + CALL_LIFETIME_MS - monotonicNow());
    }
  }
  if (status.state === 'unknown') {
    requestStatus();
  }
  sendNextCall();
}

async function join({ attempt }: SearchIntent, { send, joinsBefore }: ReadyJoin): Promise<void> {
  const sentAt = monotonicNow();
  const shouldContinue = () => {
    const intent = intentOf(attempt);
    return intent?.stage === 'asked' && !intent.isLeaving;
  };
  const end = (isBusy = false) => change(withoutJoin(playerSearch.get(), attempt, sentAt, isBusy));

  change(withJoin(playerSearch.get(), sentAt));
  forgetJoins();
  // Once it is out the app may be closed at any moment, and has to know of it when it is back.
  await playerLifetime.settleUnlessEnded(pending.saved);
  const outcome = shouldContinue() ? await send(shouldContinue) : 'refused';
  switch (outcome) {
    case 'accepted':
      setTimeout(() => expectStatus(attempt), STATUS_TIMEOUT_MS);
      break;
    case 'refused':
      end();
      break;
    case 'busy':
      end(true);
      if (joinsBefore + 1 < MAX_JOINS) {
        await joinWhenFree(attempt, send, joinsBefore + 1);
      } else {
        dropSearchAndShowLobby(attempt, STILL_HELD);
      }
      break;
    case 'unknown':
      // The server's next word tells whether it has arrived. One that still does is left.
      await waitForStatus();
      if (intentOf(attempt)?.stage === 'asked') {
        dropSearchAndShowLobby(attempt, shouldContinue() ? JOIN_FAILED : undefined);
      }
  }
}

/** The server has taken the join, and no status has told of its search. */
function expectStatus(attempt: number): void {
  const intent = intentOf(attempt);
  if (intent?.stage === 'asked') {
    change({ ...playerSearch.get(), intent: { ...intent, stage: 'searching' } });
    requestStatus();
  }
}

function dropSearchAndShowLobby(attempt: number, message?: string): void {
  if (intentOf(attempt)) {
    dropSearch();
    showToastAndGoToLobby(message);
  }
}

/** He goes elsewhere, or was out of touch for too long; whatever still runs for him is left. */
export function dropSearch(isRefundPromised = false): void {
  change(withoutIntent(playerSearch.get(), monotonicNow(), isRefundPromised));
}

/** He has pressed "Cancel". Answers whether the search goes on, once he needs to wait no longer. */
export function cancelSearch(): Promise<boolean> {
  const { intent } = playerSearch.get();
  if (!intent || intent.stage === 'due') {
    dropSearch();
    return Promise.resolve(false);
  }
  if (intent.stage === 'matched') {
    return Promise.resolve(true);
  }
  const { attempt } = intent;
  const isLeaving = () => intentOf(attempt)?.isLeaving === true;
  const end = () => {
    if (isLeaving()) {
      dropSearch();
    }
  };
  let wait = setTimeout(() => {
    const isOut = playerSearch.get().pendingLeaves.some(({ isLost }) => !isLost);
    wait = setTimeout(end, isOut ? LEAVE_WAIT_MS : 0);
  }, JOIN_WAIT_MS);
  const isOver = new Promise<boolean>((answer) => {
    const stop = playerSearch.subscribe(() => {
      if (!isLeaving()) {
        stop();
        clearTimeout(wait);
        answer(intentOf(attempt) !== undefined);
      }
    });
  });
  change({ ...playerSearch.get(), intent: { ...intent, isLeaving: true } });
  return playerLifetime.settleUnlessEnded(isOver);
}

async function leave(battleId: string, isByHand: boolean): Promise<void> {
  const sent: Leave = { battleId, sentAt: monotonicNow(), isLost: false };
  const isOpen = () => playerSearch.get().pendingLeaves.includes(sent);
  change(withLeave(playerSearch.get(), sent));
  await playerLifetime.settleUnlessEnded(pending.saved);
  if (!isOpen()) {
    return;
  }
  setTimeout(() => isOpen() && requestStatus(), leaveRetryDelay(playerSearch.get(), battleId));
  const { battleTemplate } = rootStore.getState().gameSearch.gameState;
  const goesOn = isByHand
    ? await callLeaveBattleApi(battleId, battleTemplate?.gameId ?? 0, {
        isRepeated: pending.failures > 0,
        shouldContinue: () => playerSearch.get().intent?.isLeaving === true,
      })
    : await leaveInBackground(battleId);
  if (goesOn === false) {
    dispatchAction(fetchCurrentBalanceAction());
  }
  if (!isOpen()) {
    // The server's own word was quicker.
    return;
  }
  change(withoutLeave(playerSearch.get(), sent, goesOn));
  // Who has read that it failed tries again when he likes.
  if (goesOn === false || (goesOn && isByHand)) {
    pending.failures = 0;
    requestStatus();
  } else {
    pending.failures += 1;
    setTimeout(requestStatus, backoffDelay(pending.failures));
  }
}

function waitForStatus(): Promise<void> {
  requestStatus();
  return new Promise((hear) => {
    pending.statusWaiters.push(hear);
  });
}

const STATES = {
  IDLE: 'nothing',
  IDLE_MESSAGE: 'nothing',
  SEARCHING: 'searching',
  MATCH_FOUND: 'matched',
  RESUME_GAME: 'matched',
} as const;

/** The status with nothing in it: the search screen may wait for the next match already. */
export const withoutSearch = (status: BattleMatchStatus): BattleMatchStatus => ({
  ...status,
  status: MATCH_STATUS.IDLE,
  message: null,
  players: [],
  battleTemplate: null,
  contestDetails: null,
  leaderboardInfo: null,
  battleURL: '',
});

/** Takes the server's word, and answers what the screens hear of it: nothing of what he has declined. */
export function handleStatus(received: BattleMatchStatus, status: SearchStatus): BattleMatchStatus {
  const { battleTemplate, leaderboardInfo, battleType, message } = received;
  const state = STATES[status];
  const id = subjectId(battleTemplate?.templateId, leaderboardInfo?.tournamentId);
  const canLeave = battleType === BATTLE_TYPE.BATTLE;
  const reported = { state, id, canLeave, hasMessage: Boolean(message) };
  const before = playerSearch.get();
  const now = applyStatus(before, reported, { now: monotonicNow(), attempt: newAttempt() });
  change(now);
  const isOutdated = now.status.state === 'unknown';
  if (isOutdated) {
    // The connection may deliver more outdated statuses. A new one requests the current status.
    gameLobbyVariables.lobbyConnection?.reconnectWS();
  }
  if (state === 'nothing') {
    pending.failures = 0;
  }
  for (const hear of pending.statusWaiters.splice(0)) {
    hear();
  }
  if (isUnwanted(now)) {
    if (state === 'matched' && before.status.state !== 'matched') {
      reportDeclinedMatch(received);
    }
    return withoutSearch(received);
  }
  return isOutdated || (message && state === 'nothing' && !isEndStillRelevant(before, id))
    ? withoutSearch(received)
    : received;
}

/** Only plain battles can be declined. */
function reportDeclinedMatch({ battleTemplate }: BattleMatchStatus): void {
  mixpanelEvent(MixpanelEvents.NAVIGATION_TO_GAME_TABLE_DISABLED, {
    ...battleTemplate,
    gameID: battleTemplate?.gameId,
    isLeaderboardTournament: false,
    matchesLeft: 0,
    totalMatches: 0,
  });
  // It may have been called off by now.
  dispatchAction(fetchCurrentBalanceAction());
}
