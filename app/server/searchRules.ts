/**
 * The rules for search, join and leave, as pure functions. `playerSearch.ts` explains the parties. It
 * also keeps the record (`SearchState`), saves it and sends the calls.
 *
 * - `nextCall` compares the player's intent, the pending calls and the server's last status, and
 *   returns the call to send now: a join, a leave, or none.
 * - `with…` and `without…` return the record after an action of the player, or after a call was sent
 *   or has ended.
 * - `applyStatus` returns the record after a status from the server.
 *
 * The rules follow from these facts:
 * - A call may still take effect 65 s after it was sent, even if it had no reply.
 * - A leave ends any search for its battle, also one that was started after the leave was sent. So a
 *   join waits while a leave for the same battle is pending.
 * - The status "nothing" doesn't tell which search has ended.
 *
 * `search.md` has all rules in words, and the cases that are easy to get wrong. After a change, run
 * `npm run simulate:search`.
 */
import { API_CALL_TIMEOUT } from '@platform/core/configurationDefaults';

/**
 * The search that the player wants. It comes from the last press on Play, or from a status about a
 * search that was started on another phone.
 */
export interface SearchIntent {
  /** The battle or league, as `subjectId` returns it. */
  id: string;
  /** Number of the attempt. Each new attempt has a higher number, also after a sign-out. */
  attempt: number;
  /**
   * `due`: the join has not been sent yet. `asked`: it was sent, but the search is not confirmed.
   * `searching`, `matched`: the server has confirmed the search, or found opponents.
   */
  stage: 'due' | 'asked' | 'searching' | 'matched';
  /** The player has pressed Cancel, and waits for the server to end the search. */
  isLeaving: boolean;
  /** True for plain battles. Searches for contests and leagues can't be cancelled. */
  canLeave: boolean;
}

/** A join for a plain battle that may still start a search, or whose search is running. */
export interface Join {
  battleId: string;
  /** On the monotonic clock, like all times here. */
  sentAt: number;
  /** A status has reported the search. */
  isSeen: boolean;
  /** The player was told that the fee will be refunded. So even a match that is found is not played. */
  isRefundPromised: boolean;
}

/**
 * A leave whose call has not ended yet. It may still take effect, and then ends any search for this
 * battle.
 */
export interface Leave {
  battleId: string;
  sentAt: number;
  /** Sent before the app was closed, so the app won't receive its reply. */
  isLost: boolean;
}

/**
 * The server's last status. In the state `unknown`, the app needs a new one. `id` is the battle or
 * league. After a restart of the app, `id` is set although the state is `unknown`, if there was a search.
 */
export interface ReportedStatus {
  state: 'unknown' | 'nothing' | 'searching' | 'matched';
  id?: string;
  /** Time at which the status arrived. */
  receivedAt?: number;
  /** Battle of a leave that has just succeeded, until the next status arrives. */
  leftId?: string;
}

export interface SearchState {
  intent: SearchIntent | undefined;
  pendingJoins: Join[];
  /** Newest first: `nextCall` and `applyIdleStatus` rely on this order. */
  pendingLeaves: Leave[];
  status: ReportedStatus;
}

export const NO_SEARCH: SearchState = {
  intent: undefined,
  pendingJoins: [],
  pendingLeaves: [],
  status: { state: 'unknown' },
};

/** For this long after it was sent, a call may still take effect, even without a reply. */
export const CALL_LIFETIME_MS = API_CALL_TIMEOUT;

/** If the server still reports the search this long after a leave was sent, the leave may be lost. */
export const LEAVE_RETRY_MS = 3000;

/**
 * Returns the milliseconds to wait after the newest leave for this battle before another one is sent.
 * They grow with the number of pending leaves, because the server may just be slow.
 */
export function leaveRetryDelay(
  { pendingLeaves }: Pick<SearchState, 'pendingLeaves'>,
  id: string | undefined,
): number {
  return LEAVE_RETRY_MS * pendingLeaves.filter(isOwnFor(id)).length;
}

const isOwnFor =
  (id: string | undefined) =>
  ({ isLost, battleId }: Leave) =>
    !isLost && battleId === id;

/** Returns the id of a battle or league for the records in this file. */
export function subjectId(battleId?: string | number, tournamentId?: string | number): string {
  return tournamentId ? `league ${tournamentId}` : String(battleId ?? '');
}

const mayTakeEffect = (now: number) => (call: Join | Leave) => now - call.sentAt < CALL_LIFETIME_MS;

/** Returns whether the server reports a search or match that the player no longer wants. */
export function isUnwanted({ intent, pendingJoins, pendingLeaves, status }: SearchState): boolean {
  const isForStatus = ({ battleId }: Join | Leave) => battleId === status.id;
  if (status.state === 'matched') {
    return pendingJoins.some((join) => isForStatus(join) && join.isRefundPromised);
  }
  if (status.state !== 'searching') {
    return false;
  }
  // If the player wants the same battle again, its old search is unwanted only while it is being left.
  return intent?.id === status.id
    ? intent?.stage === 'due' && pendingLeaves.some(isForStatus)
    : pendingJoins.some(isForStatus);
}

/**
 * `leave` ends an unwanted search in the background. `leaveByHand` ends the search that the player is
 * cancelling, and shows a message if this fails.
 */
export type NextCall = 'join' | 'leave' | 'leaveByHand' | undefined;

/**
 * Returns the call to send now. A join is for the battle or league of the intent, a leave for the
 * battle that the server reports.
 */
export function nextCall(known: SearchState, now: number): NextCall {
  const search = { ...known, pendingLeaves: known.pendingLeaves.filter(mayTakeEffect(now)) };
  const { intent, status, pendingLeaves } = search;
  if (status.state === 'unknown') {
    return undefined;
  }
  if (status.state === 'searching') {
    const { id, receivedAt = 0 } = status;
    const newest = pendingLeaves.find(isOwnFor(id));
    if (newest && receivedAt - newest.sentAt < leaveRetryDelay(search, id)) {
      return undefined;
    }
    if (isUnwanted(search)) {
      return 'leave';
    }
    if (intent?.isLeaving && intent.id === status.id) {
      return 'leaveByHand';
    }
  }
  const mustWait =
    isUnwanted(search) || pendingLeaves.some(({ battleId }) => battleId === intent?.id);
  return intent?.stage === 'due' && !mustWait ? 'join' : undefined;
}

/**
 * Drops the intent. If it is for a plain battle whose search is running, or still starts, `isUnwanted`
 * returns true for that search.
 */
export function withoutIntent(
  search: SearchState,
  now: number,
  isRefundPromised = false,
): SearchState {
  const { intent, status } = search;
  if (!intent) {
    return search;
  }
  const { id: battleId, canLeave } = intent;
  const isForIntent = (join: Join) => join.battleId === battleId;
  const joins = [...search.pendingJoins];
  // Another phone has started this search. Add a join for it, because only searches with a join are left.
  if (
    canLeave &&
    status.state === 'searching' &&
    status.id === battleId &&
    !joins.some(isForIntent)
  ) {
    joins.push({ battleId, sentAt: now, isSeen: true, isRefundPromised });
  }
  return {
    ...search,
    intent: undefined,
    pendingJoins: joins.map((join) =>
      isRefundPromised && isForIntent(join) ? { ...join, isRefundPromised } : join,
    ),
  };
}

/**
 * Sets the intent after a press on Play. If an earlier join for the same battle still starts a search,
 * the player gets that one, and so pays only once.
 */
export function withIntent(
  search: SearchState,
  { id, attempt, canLeave }: Pick<SearchIntent, 'id' | 'attempt' | 'canLeave'>,
  now: number,
): SearchState {
  const { pendingJoins, ...rest } = withoutIntent(search, now);
  return {
    ...rest,
    intent: { id, attempt, canLeave, stage: 'due', isLeaving: false },
    pendingJoins: pendingJoins.map((join) =>
      join.battleId === id && !join.isSeen ? { ...join, isRefundPromised: false } : join,
    ),
  };
}

/** Adds the join for the current intent, which is sent now. */
export function withJoin(search: SearchState, now: number): SearchState {
  const { intent, pendingJoins } = search;
  if (!intent) {
    return search;
  }
  const join = { battleId: intent.id, sentAt: now, isSeen: false, isRefundPromised: false };
  return {
    ...search,
    intent: { ...intent, stage: 'asked' },
    pendingJoins: intent.canLeave ? [...pendingJoins, join] : pendingJoins,
  };
}

/**
 * Removes a join that has started no search, and drops its intent. With `isBusy`, the server has refused
 * the join because of another search or game. That may end soon, so the intent becomes `due` again.
 */
export function withoutJoin(
  search: SearchState,
  attempt: number,
  sentAt: number,
  isBusy = false,
): SearchState {
  const joins = search.pendingJoins.filter((join) => join.sentAt !== sentAt);
  const { intent } = search;
  if (intent?.attempt !== attempt || intent.stage !== 'asked') {
    return { ...search, pendingJoins: joins };
  }
  return isBusy && !intent.isLeaving
    ? {
        ...search,
        pendingJoins: joins,
        intent: { ...intent, stage: 'due' },
        status: { state: 'unknown' },
      }
    : { ...search, pendingJoins: joins, intent: undefined };
}

export function withLeave(search: SearchState, leave: Leave): SearchState {
  return { ...search, pendingLeaves: [leave, ...search.pendingLeaves] };
}

/**
 * Removes a leave whose call has ended. `isStillSearching` tells whether the search continues
 * according to the reply. It is undefined if the call failed.
 */
export function withoutLeave(
  search: SearchState,
  leave: Leave,
  isStillSearching: boolean | undefined,
): SearchState {
  const { intent, status } = search;
  const isOfOther = status.id !== undefined && status.id !== leave.battleId;
  const isAnswered =
    isStillSearching !== undefined && intent?.isLeaving && intent.id === leave.battleId;
  const nextIntent = isStillSearching && intent ? { ...intent, isLeaving: false } : undefined;
  // A join for another battle was sent since the last status, "nothing". The next "nothing" may still be
  // from before that join. `applyIdleStatus` recognises this only if the state is still `nothing`.
  const isJoined =
    status.state === 'nothing' &&
    intent?.id !== leave.battleId &&
    (intent?.stage === 'asked' || intent?.stage === 'searching');
  return {
    ...search,
    intent: isAnswered ? nextIntent : intent,
    pendingLeaves: search.pendingLeaves.filter((open) => open !== leave),
    status: isOfOther
      ? status
      : {
          state: isJoined ? 'nothing' : 'unknown',
          leftId: isStillSearching === false ? leave.battleId : undefined,
        },
  };
}

/** Applies the status "nothing": the player has no search and no game. */
function applyIdleStatus(
  { intent, pendingJoins, pendingLeaves, status }: SearchState,
  hasMessage: boolean,
): SearchState {
  const hadSearch = status.state === 'searching' || status.state === 'unknown';
  if (intent?.stage === 'searching' && !hadSearch && !hasMessage) {
    // The server has accepted the join, so this status may be from before it. The next one counts.
    return { intent, pendingJoins, pendingLeaves, status: { state: 'unknown' } };
  }
  const open = pendingLeaves.filter(({ battleId }) => hadSearch && battleId === status.id);
  // If two leaves are pending, either may have ended the search, and the other may end the next one.
  const isClear = !hasMessage && open.filter(({ isLost }) => !isLost).length < 2;
  const used = isClear ? open[0] : undefined;
  const isOver = intent?.stage === 'searching' || intent?.stage === 'matched';
  return {
    intent: isOver ? undefined : intent,
    pendingJoins,
    pendingLeaves: pendingLeaves.filter((leave) => leave !== used),
    status: { state: 'nothing' },
  };
}

/**
 * Applies a status from the server. `hasMessage` means that it contains a message about a search that
 * has ended without a game. `attempt` is the number for a search that was started on another phone.
 */
export function applyStatus(
  search: SearchState,
  status: ReportedStatus & { hasMessage?: boolean; canLeave?: boolean },
  { now, attempt }: { now: number; attempt: number },
): SearchState {
  const { state, id = '', hasMessage = false, canLeave = false } = status;
  const isUnderWay = (join: Join) => !join.isSeen && mayTakeEffect(now)(join);
  const known = { ...search, pendingLeaves: search.pendingLeaves.filter(mayTakeEffect(now)) };
  if (state === 'unknown' || state === 'nothing') {
    return applyIdleStatus(
      { ...known, pendingJoins: search.pendingJoins.filter(isUnderWay) },
      hasMessage,
    );
  }
  // Another phone may have started this search while an old leave for its battle was pending.
  const isOnScreen = search.intent?.id === id && search.intent.stage === 'searching';
  if (state === 'searching' && id === search.status.leftId && !isOnScreen) {
    // This status may be older than the server's reply to the leave. The caller requests a new one.
    return { ...known, status: { state: 'unknown' } };
  }
  // Look at old joins, too: a search can last longer than `CALL_LIFETIME_MS`.
  const ours = search.pendingJoins.find(({ battleId }) => battleId === id);
  const next: SearchState = {
    ...known,
    status: { state, id, receivedAt: now },
    pendingJoins: search.pendingJoins
      .filter((join) => join === ours || isUnderWay(join))
      .map((join) => (join === ours ? { ...join, isSeen: true } : join)),
  };
  if (isUnwanted(next)) {
    return next;
  }
  const intent = next.intent?.id === id ? next.intent : { id, attempt, canLeave, isLeaving: false };
  // A match that was found is played, even if the player was cancelling the search.
  const isLeaving = intent.isLeaving && state === 'searching';
  return {
    ...next,
    intent: { ...intent, stage: state, isLeaving },
    // The player may have pressed Play again after the promise of a refund. This cancels the promise: a
    // match that is found is played.
    pendingJoins: next.pendingJoins.map((join) =>
      join.battleId === id ? { ...join, isRefundPromised: false } : join,
    ),
  };
}

/**
 * Returns whether to show the server's message about the end of a search. The server repeats it until
 * it has arrived once, so it may be about an older search, or about one that the player has dropped.
 * `id` is the battle or league in the message. The record has to be that from before the status.
 */
export function isEndStillRelevant(
  { intent, pendingJoins, pendingLeaves, status }: SearchState,
  id: string,
): boolean {
  if (intent) {
    const isForIntent = id === '' || id === intent.id;
    return isForIntent && (intent.stage === 'searching' || intent.stage === 'matched');
  }
  return (
    status.state !== 'searching' || !isUnwanted({ intent, pendingJoins, pendingLeaves, status })
  );
}

/**
 * Returns the record to save on the phone. If the app is closed, the player no longer waits for a join
 * or for the end of a search, so such intents are saved as dropped.
 */
export function toStored(search: SearchState, now: number): SearchState {
  const { intent } = search;
  return intent?.stage === 'due' || intent?.isLeaving ? withoutIntent(search, now) : search;
}

/**
 * Adds the saved record of the app's last run to the current one. All saved calls count as sent now,
 * because the monotonic clock doesn't tell how long the app was closed.
 */
export function restore(
  stored: SearchState,
  search: SearchState,
  now: number,
  attempt: number,
): SearchState {
  const { intent, pendingJoins, pendingLeaves, status } = stored;
  return {
    intent: search.intent ?? (intent && { ...intent, attempt }),
    pendingJoins: [
      ...pendingJoins.map((join) => ({ ...join, sentAt: now })),
      ...search.pendingJoins,
    ],
    pendingLeaves: [
      ...search.pendingLeaves,
      ...pendingLeaves.map((leave) => ({ ...leave, sentAt: now, isLost: true })),
    ],
    status: { state: 'unknown', id: status.state === 'searching' ? status.id : undefined },
  };
}
