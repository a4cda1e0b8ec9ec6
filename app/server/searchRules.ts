/**
 * What the player wants to play, which of his calls are still under way, and what the server said last.
 * From these few values follows what goes out now. Nothing here calls, stores or draws: `playerSearch.ts`
 * does, with what these functions answer.
 */
import { API_CALL_TIMEOUT } from '@platform/core/configurationDefaults';

/** What he wants since his last press. */
export interface SearchIntent {
  /** A battle's, or a league's as `subjectId` makes it. */
  id: string;
  /** Later presses have higher numbers, also in the next session. */
  attempt: number;
  /** `due` as long as no join has been sent for it. */
  stage: 'due' | 'asked' | 'searching' | 'matched';
  /** He has pressed "Cancel", and waits for the server to let him go. */
  isLeaving: boolean;
  /** Contests and leagues are played by whoever has entered. */
  canLeave: boolean;
}

/** A call to join a plain battle that may still begin a search, or whose search runs. */
export interface Join {
  battleId: string;
  /** By the monotonic clock, like all times here. */
  sentAt: number;
  /** The server has named its search. */
  isSeen: boolean;
  /** He was told that his fee comes back: a match is not played either. */
  isRefundPromised: boolean;
}

/** A call to leave a battle that may still take effect, and ends whatever search for it runs then. */
export interface Leave {
  battleId: string;
  sentAt: number;
  /** Sent before the app was closed: nobody will hear of its end. */
  isLost: boolean;
}

/** The server's last word. An unknown one may remember the search that it was about. */
export interface ReportedStatus {
  state: 'unknown' | 'nothing' | 'searching' | 'matched';
  id?: string;
  /** When it arrived. */
  heardAt?: number;
  /** Battle that the server has confirmed leaving, while no status has arrived since. */
  leftId?: string;
}

export interface SearchState {
  intent: SearchIntent | undefined;
  pendingJoins: Join[];
  pendingLeaves: Leave[];
  status: ReportedStatus;
}

export const NO_SEARCH: SearchState = {
  intent: undefined,
  pendingJoins: [],
  pendingLeaves: [],
  status: { state: 'unknown' },
};

/** A call that was sent may take effect for so long, whatever became of its answer. */
export const CALL_LIFETIME_MS = API_CALL_TIMEOUT;

/** Where the server still searches so long after a leave was sent, that one may be lost. */
export const LEAVE_RETRY_MS = 3000;

/** The more of them are out, the longer the next one waits: the server may be slow, not the line. */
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

export function subjectId(battleId?: string | number, tournamentId?: string | number): string {
  return tournamentId ? `league ${tournamentId}` : String(battleId ?? '');
}

const mayTakeEffect = (now: number) => (call: Join | Leave) => now - call.sentAt < CALL_LIFETIME_MS;

/** The server speaks of a search or match that he has said no to. */
export function isUnwanted({ intent, pendingJoins, pendingLeaves, status }: SearchState): boolean {
  const isForStatus = ({ battleId }: Join | Leave) => battleId === status.id;
  if (status.state === 'matched') {
    return pendingJoins.some((join) => isForStatus(join) && join.isRefundPromised);
  }
  if (status.state !== 'searching') {
    return false;
  }
  return intent?.id === status.id
    ? intent?.stage === 'due' && pendingLeaves.some(isForStatus)
    : pendingJoins.some(isForStatus);
}

export type NextCall = 'join' | 'leave' | 'leaveByHand' | undefined;

/** What goes out now. A leave is for the battle of the server's word, a join for the wish. */
export function nextCall(known: SearchState, now: number): NextCall {
  const search = { ...known, pendingLeaves: known.pendingLeaves.filter(mayTakeEffect(now)) };
  const { intent, status, pendingLeaves } = search;
  if (status.state === 'unknown') {
    return undefined;
  }
  if (status.state === 'searching') {
    const { id, heardAt = 0 } = status;
    const newest = pendingLeaves.find(isOwnFor(id));
    if (newest && heardAt - newest.sentAt < leaveRetryDelay(search, id)) {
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

/** He no longer wants it. Whatever still comes of it is declined. */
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
  // Begun on another phone.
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

/** He has pressed Play. An earlier join that still arrives is this game's: one fee, one game. */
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
 * The join of that press and moment begins no search. Where the server was busy with another one, it
 * may let him go a moment later.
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

/** Before those of the last run: the server's next word is about this one. */
export function withLeave(search: SearchState, leave: Leave): SearchState {
  return { ...search, pendingLeaves: [leave, ...search.pendingLeaves] };
}

/** `goesOn` is what the server said of the search, if it answered at all. */
export function withoutLeave(
  search: SearchState,
  leave: Leave,
  goesOn: boolean | undefined,
): SearchState {
  const { intent, status } = search;
  const isOfOther = status.id !== undefined && status.id !== leave.battleId;
  const isAnswered = goesOn !== undefined && intent?.isLeaving && intent.id === leave.battleId;
  const answered = goesOn && intent ? { ...intent, isLeaving: false } : undefined;
  return {
    ...search,
    intent: isAnswered ? answered : intent,
    pendingLeaves: search.pendingLeaves.filter((open) => open !== leave),
    status: isOfOther
      ? status
      : { state: 'unknown', leftId: goesOn === false ? leave.battleId : undefined },
  };
}

/** The server has let go of a search, or of the match that came of it. */
function applyIdleStatus(
  { intent, pendingJoins, pendingLeaves, status }: SearchState,
  hasMessage: boolean,
): SearchState {
  const hadSearch = status.state === 'searching' || status.state === 'unknown';
  if (intent?.stage === 'searching' && !hadSearch && !hasMessage) {
    // The server has taken the join, and this may be from before it.
    return { intent, pendingJoins, pendingLeaves, status: { state: 'unknown' } };
  }
  const open = pendingLeaves.filter(({ battleId }) => hadSearch && battleId === status.id);
  // Of two that are out nobody knows which one has ended it, and the other still may end the next.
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

/** The server speaks: of nothing, perhaps with a message of how it ended, or of a search or match. */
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
  if (state === 'searching' && id === search.status.leftId) {
    // This status may be older than the server's reply to the leave. The caller requests a new one.
    return { ...known, status: { state: 'unknown' } };
  }
  // Its search may go on when the time of the join itself is over.
  const ours = search.pendingJoins.find(({ battleId }) => battleId === id);
  const next: SearchState = {
    ...known,
    status: { state, id, heardAt: now },
    pendingJoins: search.pendingJoins
      .filter((join) => join === ours || isUnderWay(join))
      .map((join) => (join === ours ? { ...join, isSeen: true } : join)),
  };
  if (isUnwanted(next)) {
    return next;
  }
  const intent = next.intent?.id === id ? next.intent : { id, attempt, canLeave, isLeaving: false };
  // A match is played, though he has asked to leave the search.
  const isLeaving = intent.isLeaving && state === 'searching';
  return { ...next, intent: { ...intent, stage: state, isLeaving } };
}

/**
 * A message of how a search ended is repeated until it has arrived once, and may be about an older one
 * than that on screen, or about one that he has given up.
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

/** What the phone keeps. Nobody waits any more for what was due or being left. */
export function toStored(search: SearchState, now: number): SearchState {
  const { intent } = search;
  return intent?.stage === 'due' || intent?.isLeaving ? withoutIntent(search, now) : search;
}

/** What was kept, as the app finds it when it is opened again, beside what has happened since. */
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
