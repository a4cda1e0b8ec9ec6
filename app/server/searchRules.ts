/**
 * What the player wants to play, which of his calls are still under way, and what the server said last.
 * From these few values follows what goes out now. Nothing here calls, stores or draws: `playerSearch.ts`
 * does, with what these functions answer.
 */
import { API_CALL_TIMEOUT } from '@platform/core/configurationDefaults';

/** What he wants since his last press. */
export interface Wish {
  /** A battle's, or a league's as `subjectId` makes it. */
  id: string;
  /** Later presses have higher numbers, also in the next session. */
  press: number;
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
export interface Word {
  says: 'unknown' | 'nothing' | 'searching' | 'matched';
  id?: string;
  /** When it arrived. */
  heardAt?: number;
}

export interface Search {
  wish: Wish | undefined;
  joins: Join[];
  leaves: Leave[];
  word: Word;
}

export const NO_SEARCH: Search = {
  wish: undefined,
  joins: [],
  leaves: [],
  word: { says: 'unknown' },
};

/** A call that was sent may take effect for so long, whatever became of its answer. */
export const LONGEST_CALL = API_CALL_TIMEOUT;

/** Where the server still searches so long after a leave was sent, that one may be lost. */
export const LEAVE_PATIENCE = 3000;

/** The more of them are out, the longer the next one waits: the server may be slow, not the line. */
export function leavePatience({ leaves }: Pick<Search, 'leaves'>, id: string | undefined): number {
  return LEAVE_PATIENCE * leaves.filter(isOwnFor(id)).length;
}

const isOwnFor =
  (id: string | undefined) =>
  ({ isLost, battleId }: Leave) =>
    !isLost && battleId === id;

export function subjectId(battleId?: string | number, tournamentId?: string | number): string {
  return tournamentId ? `league ${tournamentId}` : String(battleId ?? '');
}

const isOpen = (now: number) => (call: Join | Leave) => now - call.sentAt < LONGEST_CALL;

/** The server speaks of a search or match that he has said no to. */
export function isDeclined({ wish, joins, leaves, word }: Search): boolean {
  const isOfWord = ({ battleId }: Join | Leave) => battleId === word.id;
  if (word.says === 'matched') {
    return joins.some((join) => isOfWord(join) && join.isRefundPromised);
  }
  if (word.says !== 'searching') {
    return false;
  }
  return wish?.id === word.id
    ? wish?.stage === 'due' && leaves.some(isOfWord)
    : joins.some(isOfWord);
}

export type NextCall = 'join' | 'leave' | 'leaveByHand' | undefined;

/** What goes out now. A leave is for the battle of the server's word, a join for the wish. */
export function nextCall(known: Search, now: number): NextCall {
  const search = { ...known, leaves: known.leaves.filter(isOpen(now)) };
  const { wish, word, leaves } = search;
  if (word.says === 'unknown') {
    return undefined;
  }
  if (word.says === 'searching') {
    const { id, heardAt = 0 } = word;
    const newest = leaves.find(isOwnFor(id));
    if (newest && heardAt - newest.sentAt < leavePatience(search, id)) {
      return undefined;
    }
    if (isDeclined(search)) {
      return 'leave';
    }
    if (wish?.isLeaving && wish.id === word.id) {
      return 'leaveByHand';
    }
  }
  const mustWait = isDeclined(search) || leaves.some(({ battleId }) => battleId === wish?.id);
  return wish?.stage === 'due' && !mustWait ? 'join' : undefined;
}

/** He no longer wants it. Whatever still comes of it is declined. */
export function giveUp(search: Search, now: number, isRefundPromised = false): Search {
  const { wish, word } = search;
  if (!wish) {
    return search;
  }
  const { id: battleId, canLeave } = wish;
  const isOfWish = (join: Join) => join.battleId === battleId;
  const joins = [...search.joins];
  // Begun on another phone.
  if (canLeave && word.says === 'searching' && word.id === battleId && !joins.some(isOfWish)) {
    joins.push({ battleId, sentAt: now, isSeen: true, isRefundPromised });
  }
  return {
    ...search,
    wish: undefined,
    joins: joins.map((join) =>
      isRefundPromised && isOfWish(join) ? { ...join, isRefundPromised } : join,
    ),
  };
}

/** He has pressed Play. An earlier join that still arrives is this game's: one fee, one game. */
export function want(
  search: Search,
  { id, press, canLeave }: Pick<Wish, 'id' | 'press' | 'canLeave'>,
  now: number,
): Search {
  const { joins, ...rest } = giveUp(search, now);
  return {
    ...rest,
    wish: { id, press, canLeave, stage: 'due', isLeaving: false },
    joins: joins.map((join) =>
      join.battleId === id && !join.isSeen ? { ...join, isRefundPromised: false } : join,
    ),
  };
}

export function joinSent(search: Search, now: number): Search {
  const { wish, joins } = search;
  if (!wish) {
    return search;
  }
  const join = { battleId: wish.id, sentAt: now, isSeen: false, isRefundPromised: false };
  return {
    ...search,
    wish: { ...wish, stage: 'asked' },
    joins: wish.canLeave ? [...joins, join] : joins,
  };
}

/**
 * The join of that press and moment begins no search. Where the server was busy with another one, it
 * may let him go a moment later.
 */
export function joinOver(search: Search, press: number, sentAt: number, isBusy = false): Search {
  const joins = search.joins.filter((join) => join.sentAt !== sentAt);
  const { wish } = search;
  if (wish?.press !== press || wish.stage !== 'asked') {
    return { ...search, joins };
  }
  return isBusy && !wish.isLeaving
    ? { ...search, joins, wish: { ...wish, stage: 'due' }, word: { says: 'unknown' } }
    : { ...search, joins, wish: undefined };
}

/** Before those of the last run: the server's next word is about this one. */
export function leaveSent(search: Search, leave: Leave): Search {
  return { ...search, leaves: [leave, ...search.leaves] };
}

/** `goesOn` is what the server said of the search, if it answered at all. */
export function leaveOver(search: Search, leave: Leave, goesOn: boolean | undefined): Search {
  const { wish, word } = search;
  const isOfOther = word.id !== undefined && word.id !== leave.battleId;
  const isAnswered = goesOn !== undefined && wish?.isLeaving && wish.id === leave.battleId;
  const answered = goesOn && wish ? { ...wish, isLeaving: false } : undefined;
  return {
    ...search,
    wish: isAnswered ? answered : wish,
    leaves: search.leaves.filter((open) => open !== leave),
    word: isOfOther ? word : { says: 'unknown' },
  };
}

/** The server has let go of a search, or of the match that came of it. */
function takeNothing({ wish, joins, leaves, word }: Search, hasMessage: boolean): Search {
  const hadSearch = word.says === 'searching' || word.says === 'unknown';
  if (wish?.stage === 'searching' && !hadSearch && !hasMessage) {
    // The server has taken the join, and this may be from before it.
    return { wish, joins, leaves, word: { says: 'unknown' } };
  }
  const open = leaves.filter(({ battleId }) => hadSearch && battleId === word.id);
  // Of two that are out nobody knows which one has ended it, and the other still may end the next.
  const isClear = !hasMessage && open.filter(({ isLost }) => !isLost).length < 2;
  const used = isClear ? open[0] : undefined;
  const isOver = wish?.stage === 'searching' || wish?.stage === 'matched';
  return {
    wish: isOver ? undefined : wish,
    joins,
    leaves: leaves.filter((leave) => leave !== used),
    word: { says: 'nothing' },
  };
}

/** The server speaks: of nothing, perhaps with a message of how it ended, or of a search or match. */
export function takeWord(
  search: Search,
  word: Word & { hasMessage?: boolean; canLeave?: boolean },
  { now, press }: { now: number; press: number },
): Search {
  const { says, id = '', hasMessage = false, canLeave = false } = word;
  const isUnderWay = (join: Join) => !join.isSeen && isOpen(now)(join);
  const known = { ...search, leaves: search.leaves.filter(isOpen(now)) };
  if (says === 'unknown' || says === 'nothing') {
    return takeNothing({ ...known, joins: search.joins.filter(isUnderWay) }, hasMessage);
  }
  // Its search may go on when the time of the join itself is over.
  const ours = search.joins.find(({ battleId }) => battleId === id);
  const next: Search = {
    ...known,
    word: { says, id, heardAt: now },
    joins: search.joins
      .filter((join) => join === ours || isUnderWay(join))
      .map((join) => (join === ours ? { ...join, isSeen: true } : join)),
  };
  if (isDeclined(next)) {
    return next;
  }
  const wish = next.wish?.id === id ? next.wish : { id, press, canLeave, isLeaving: false };
  // A match is played, though he has asked to leave the search.
  const isLeaving = wish.isLeaving && says === 'searching';
  return { ...next, wish: { ...wish, stage: says, isLeaving } };
}

/**
 * A message of how a search ended is repeated until it has arrived once, and may be about an older one
 * than that on screen, or about one that he has given up.
 */
export function isNews({ wish, joins, leaves, word }: Search, id: string): boolean {
  if (wish) {
    const isWish = id === '' || id === wish.id;
    return isWish && (wish.stage === 'searching' || wish.stage === 'matched');
  }
  return word.says !== 'searching' || !isDeclined({ wish, joins, leaves, word });
}

/** What the phone keeps. Nobody waits any more for what was due or being left. */
export function toStored(search: Search, now: number): Search {
  const { wish } = search;
  return wish?.stage === 'due' || wish?.isLeaving ? giveUp(search, now) : search;
}

/** What was kept, as the app finds it when it is opened again, beside what has happened since. */
export function restore(stored: Search, search: Search, now: number, press: number): Search {
  const { wish, joins, leaves, word } = stored;
  return {
    wish: search.wish ?? (wish && { ...wish, press }),
    joins: [...joins.map((join) => ({ ...join, sentAt: now })), ...search.joins],
    leaves: [...search.leaves, ...leaves.map((leave) => ({ ...leave, sentAt: now, isLost: true }))],
    word: { says: 'unknown', id: word.says === 'searching' ? word.id : undefined },
  };
}
