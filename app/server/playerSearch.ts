/**
 * Decides which searches for opponents start and end, and so what the player pays.
 *
 * The parties:
 * - **The player** presses Play or Cancel, or returns to the lobby. The search screen then calls
 *   `requestSearch`, `joinWhenFree`, `cancelSearch` or `dropSearch`. The screen never decides by
 *   itself when a join or leave is sent.
 * - **The server** allows one search or one game per player. A join takes the fee and starts a search.
 *   A leave ends the search for a plain battle and refunds the fee. Both are HTTP calls. But the state
 *   of the search arrives only as a status on the lobby socket: after each change, and on request.
 * - **Another phone or browser window** of the player can join and leave, too. This app learns of it
 *   only from the status.
 * - **This file** keeps one record, `playerSearch`: what the player wants (`intent`), which calls may
 *   still take effect, and the server's last status. After each change of the record, `nextCall` in
 *   `searchRules.ts` returns the join or leave to send now, if any.
 *
 * The rules are complicated because connections are bad:
 * - A call without a reply may still take effect for 65 s. So the record lists the pending joins and
 *   leaves for plain battles, and is saved on the phone before each call is sent.
 * - A leave names a battle, not a search. A late leave can end the next search for the same battle, so
 *   a new join waits while such a leave is pending.
 * - The status "nothing" doesn't tell which search has ended.
 *
 * Each status passes through `handleStatus` before it reaches `gameSearch` in the Redux store, which the
 * screens show. There, a search that the player no longer wants appears as no search.
 *
 * `search.md` has the complete rules.
 */

import { mixpanelEvent } from '@app/config/analytics';
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { BATTLE_TYPE, MATCH_STATUS, type SearchStatus } from '@app/protocol/lobby/vocabulary';
import { lobbyHolder } from '@app/store/lobbyConnection';
import { rootStore } from '@app/store/rootStore';
import { monotonicNow } from '@device/tools/monotonic';
import { createStateHolder } from '@device/tools/stateHolder';
import { CACHE, cacheGetObjectData, cacheStoreObjectData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { dataChanged } from '@platform/core/serverData';
import { backoffDelay } from '@platform/core/utils/backoffDelay';
import { showToastAndGoToLobby } from './closeSearchScreen';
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

/** Maximum time that a press on Play waits until its join is sent, or Cancel until its leave is sent. */
const JOIN_WAIT_MS = 15_000;
/** If a leave was sent within `JOIN_WAIT_MS`, Cancel waits this much longer for the search to end. */
const LEAVE_WAIT_MS = 30_000;
/** If no status has arrived this long after an accepted join, it is requested. */
const STATUS_TIMEOUT_MS = 2000;
/** Maximum number of joins for one press on Play, if the server reports another search or game. */
const MAX_JOINS = 3;

const STILL_HELD = 'Your last match is still being called off. Please try again in a moment.';

type SendJoin = (shouldContinue: () => boolean) => Promise<JoinOutcome>;

/** A join that may be sent as soon as `nextCall` allows it. */
interface ReadyJoin {
  attempt: number;
  send: SendJoin;
  /** Number of joins of this attempt that were refused because of another search or game. */
  joinsBefore: number;
}

/** The record. Other files read it, but only the functions below change it. */
export const playerSearch = createStateHolder<SearchState>(NO_SEARCH);

const pending = playerLifetime.createResettable(() => ({
  loaded: undefined as Promise<void> | undefined,
  saved: Promise.resolve(),
  ready: undefined as ReadyJoin | undefined,
  /** Number of consecutive leaves that have not ended a search. */
  failures: 0,
  /** Called when the next status arrives. */
  statusWaiters: [] as (() => void)[],
}));
playerLifetime.onEnd(() => playerSearch.update(NO_SEARCH));

/**
 * Is not reset at sign-out. Otherwise code that still waits for an old attempt could mistake a new one
 * for it.
 */
let lastAttempt = 0;
function newAttempt(): number {
  lastAttempt += 1;
  return lastAttempt;
}

function intentOf(attempt: number): SearchIntent | undefined {
  const { intent } = playerSearch.get();
  return intent?.attempt === attempt ? intent : undefined;
}

/** Loads the record of the app's last run, once. Await this before you handle a status or save. */
export function loadStoredSearch(): Promise<void> {
  pending.loaded ??= playerLifetime
    .settleUnlessEnded(cacheGetObjectData<SearchState>(CACHE.PLAYER_SEARCH))
    .then((stored) => {
      if (stored) {
        playerSearch.update(restore(stored, playerSearch.get(), monotonicNow(), newAttempt()));
        forgetJoinLater();
      }
    });
  return pending.loaded;
}

/**
 * Requests a status once a join that was sent now can no longer take effect. If the status doesn't
 * report its search, `applyStatus` removes the join.
 */
function forgetJoinLater(): void {
  setTimeout(() => {
    if (playerSearch.get().pendingJoins.some(({ isSeen }) => !isSeen)) {
      requestStatus();
    }
  }, CALL_LIFETIME_MS);
}

/** Replaces the record, saves it, and sends the call that follows from it. */
function change(search: SearchState): void {
  playerSearch.update(search);
  pending.saved = Promise.all([pending.saved, loadStoredSearch()]).then(() =>
    cacheStoreObjectData(CACHE.PLAYER_SEARCH, toStored(playerSearch.get(), monotonicNow())),
  );
  sendNextCall();
}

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

/**
 * Call this when the player presses Play. Replaces the previous intent, and returns the number of the
 * new attempt. The join is sent only after `joinWhenFree`.
 */
export function requestSearch(id: string, canLeave: boolean): number {
  const attempt = newAttempt();
  change(withIntent(playerSearch.get(), { id, attempt, canLeave }, monotonicNow()));
  return attempt;
}

/** Returns whether the player still waits for the join of this attempt to be sent. */
export const isJoinPending = (attempt: number): boolean => intentOf(attempt)?.stage === 'due';

/**
 * Calls `send`, which sends the join, as soon as `nextCall` allows it. If this takes too long, drops the
 * search, tells the player why and opens the lobby.
 */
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
  forgetJoinLater();
  // Save before sending: the app may be closed at any moment, and needs to know of this join later.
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
      // The next status tells whether the join has started a search. If the search for a plain battle
      // starts only later, the app leaves it.
      await waitForStatus();
      if (intentOf(attempt)?.stage === 'asked') {
        dropSearchAndShowLobby(attempt, shouldContinue() ? JOIN_FAILED : undefined);
      }
  }
}

/** Requests a status if none has reported the search since the server accepted the join. */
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

/**
 * Drops the player's search without waiting for the server, for example when the player returns to the
 * lobby. The search for a plain battle is then left in the background. Contests and leagues continue.
 * With `isRefundPromised`, a match that is found in the meantime is not played.
 */
export function dropSearch(isRefundPromised = false): void {
  const { intent } = playerSearch.get();
  change(withoutIntent(playerSearch.get(), monotonicNow(), isRefundPromised));
  if (intent && !intent.canLeave && intent.stage !== 'due') {
    // The search continues, and the player has paid for it. The next status opens its screen again.
    requestStatus();
  }
}

/**
 * Call this when the player presses Cancel. Waits until the server has ended the search, or drops it if
 * that takes too long. Returns whether the search continues, because the server has refused or has
 * found a match.
 */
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
    const isLeaveUnderWay = playerSearch.get().pendingLeaves.some(({ isLost }) => !isLost);
    wait = setTimeout(end, isLeaveUnderWay ? LEAVE_WAIT_MS : 0);
  }, JOIN_WAIT_MS);
  const isOver = new Promise<boolean>((resolve) => {
    const stop = playerSearch.subscribe(() => {
      if (!isLeaving()) {
        stop();
        clearTimeout(wait);
        resolve(intentOf(attempt) !== undefined);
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
  const isStillSearching = isByHand
    ? await callLeaveBattleApi(battleId, battleTemplate?.gameId ?? 0, {
        isRepeated: pending.failures > 0,
        shouldContinue: () => playerSearch.get().intent?.isLeaving === true,
      })
    : await leaveInBackground(battleId);
  if (isStillSearching === false) {
    dataChanged('money');
  }
  if (!isOpen()) {
    // A status has already reported the end of the search.
    return;
  }
  change(withoutLeave(playerSearch.get(), sent, isStillSearching));
  // After a refused Cancel the player has seen the reason, and can press again. So the app doesn't
  // repeat the leave by itself.
  if (isStillSearching === false || (isStillSearching && isByHand)) {
    pending.failures = 0;
    requestStatus();
  } else {
    pending.failures += 1;
    setTimeout(requestStatus, backoffDelay(pending.failures));
  }
}

function waitForStatus(): Promise<void> {
  requestStatus();
  return new Promise((resolve) => {
    pending.statusWaiters.push(resolve);
  });
}

const STATES = {
  IDLE: 'nothing',
  IDLE_MESSAGE: 'nothing',
  SEARCHING: 'searching',
  MATCH_FOUND: 'matched',
  RESUME_GAME: 'matched',
} as const;

/** Returns the status as if the player had no search and no game. */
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

/**
 * Updates the record with a status from the server. Returns the status for the screens,
 * without searches and matches that the player no longer wants, and without outdated data.
 */
export function handleStatus(received: BattleMatchStatus, status: SearchStatus): BattleMatchStatus {
  const { battleTemplate, leaderboardInfo, battleType, message } = received;
  const state = STATES[status];
  const id = subjectId(battleTemplate?.templateId, leaderboardInfo?.tournamentId);
  const canLeave = battleType === BATTLE_TYPE.BATTLE;
  const reported = { state, id, canLeave, hasMessage: Boolean(message) };
  const before = playerSearch.get();
  const after = applyStatus(before, reported, { now: monotonicNow(), attempt: newAttempt() });
  change(after);
  const isOutdated = after.status.state === 'unknown';
  if (isOutdated) {
    // The connection may deliver more outdated statuses. A new connection requests the current one.
    lobbyHolder.lobbyConnection?.reconnectWS();
  }
  if (state === 'nothing') {
    pending.failures = 0;
  }
  for (const resolve of pending.statusWaiters.splice(0)) {
    resolve();
  }
  if (isUnwanted(after)) {
    if (state === 'matched' && before.status.state !== 'matched') {
      trackUnwantedMatch(received);
    }
    return withoutSearch(received);
  }
  return isOutdated || (message && state === 'nothing' && !isEndStillRelevant(before, id))
    ? withoutSearch(received)
    : received;
}

/** Tracks a match that the player doesn't play. Only for plain battles. */
function trackUnwantedMatch({ battleTemplate }: BattleMatchStatus): void {
  mixpanelEvent(MixpanelEvents.NAVIGATION_TO_GAME_TABLE_DISABLED, {
    ...battleTemplate,
    gameID: battleTemplate?.gameId,
    isLeaderboardTournament: false,
    matchesLeft: 0,
    totalMatches: 0,
  });
}
