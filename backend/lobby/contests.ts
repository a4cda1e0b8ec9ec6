/**
 * Contests, a kind of battle with other rules for the search:
 *
 * - Pooling: players join until the contest closes. Then all their games start, and the next round
 *   opens.
 * - Instant: a search for one opponent. While somebody waits, the lobby tells all other players.
 *
 * The backend simulates other players in both, so that a single developer sees some activity.
 */

import { CONTEST_STATUS, CONTEST_TYPE } from '@app/protocol/lobby/vocabulary';
import { after, now } from '../clock';
import { adjust, onControl } from '../control';
import { findTemplate, type Template } from './templates';

const settings = {
  open: 75_000,
  crowd: 26,
  opponentAfter: 20_000,
  longest: 90_000,
  quiet: 45_000,
  waits: 40_000,
  intros: null as boolean | null,
};
onControl(
  'contests',
  `{open, crowd, opponentAfter, longest, quiet, waits, intros}: settings of all contests, times in milliseconds.
open: how long players can join a pooling contest. Then its games start, and the next one opens.
crowd: number of simulated players who join during this time.
opponentAfter: when a search for an instant match finds a computer player. At once if a simulated player waits.
longest: when a search for an instant match ends without an opponent, for example after {opponentAfter: null}.
quiet, waits: pause between two simulated players who ask for an instant match, and how long each waits.
intros: whether the app introduces contests. With null it does so once, after some games.`,
  (changes) => adjust(settings, changes),
);

/**
 * A pooling contest gets a new round each time it opens. An instant contest keeps its first one.
 */
interface Round {
  status: number;
  startTime: number;
  endTime: number;
  /** Simulated players who have joined when the round ends. With 0 the contest is cancelled. */
  crowd: number;
  /** A simulated player waits for an instant match until this time. */
  waitingUntil: number;
}

type Listener = (template: Template) => void;
const changeListeners = new Set<Listener>();
const endListeners = new Set<Listener>();

/**
 * Calls the listener when a contest opens or closes, and when a simulated player starts or stops
 * waiting.
 */
export const onContestChange = (listener: Listener) => changeListeners.add(listener);

/** Calls the listener when a pooling contest closes. Its games start if `hasGames` returns true. */
export const onContestEnd = (listener: Listener) => endListeners.add(listener);

const notifyAll = (listeners: Set<Listener>, template: Template) => {
  for (const listener of listeners) {
    listener(template);
  }
};

const rounds = new Map<Template, Round>();

/** Returns the current round of a contest. The first call opens the contest. */
export function roundOf(template: Template): Round {
  return rounds.get(template) ?? openRound(template);
}

function openRound(template: Template): Round {
  const startTime = now();
  const round: Round = {
    status: CONTEST_STATUS.CREATED,
    startTime,
    endTime: startTime + settings.open,
    crowd: settings.crowd,
    waitingUntil: 0,
  };
  rounds.set(template, round);
  if (template.contest === 'pooling') {
    after(settings.open, () => endRound(template, round));
  } else {
    after(settings.quiet, () => repeatWaitingPlayers(template));
  }
  return round;
}

function endRound(template: Template, round: Round): void {
  if (rounds.get(template) === round && round.status === CONTEST_STATUS.CREATED) {
    round.status = round.crowd ? CONTEST_STATUS.CONTEST_ENDED : CONTEST_STATUS.CONTEST_CANCELED;
    notifyAll(endListeners, template);
    openNext(template);
  }
}

function openNext(template: Template): void {
  openRound(template);
  notifyAll(changeListeners, template);
}

/** Simulates another player who asks for an instant match. */
export function simulateWaitingPlayer(template: Template): void {
  roundOf(template).waitingUntil = now() + settings.waits;
  notifyAll(changeListeners, template);
  after(settings.waits, () => notifyAll(changeListeners, template));
}

function repeatWaitingPlayers(template: Template): void {
  simulateWaitingPlayer(template);
  after(settings.waits + settings.quiet, () => repeatWaitingPlayers(template));
}

/** Ends the wait of the simulated player, because a match was found. */
export function endSimulatedWait(template: Template): void {
  roundOf(template).waitingUntil = 0;
}

/**
 * For a search that starts now, returns the milliseconds until computer players take the empty
 * seats, and until the search ends. In a pooling contest, computer players only join when it
 * closes.
 */
export function searchTimes(template: Template): {
  computersAfter: number | null;
  longest: number;
} {
  const { waitingUntil, endTime } = roundOf(template);
  const { opponentAfter, longest } = settings;
  return template.contest === 'pooling'
    ? { computersAfter: null, longest: endTime - now() }
    : { computersAfter: waitingUntil > now() ? 0 : opponentAfter, longest };
}

export const isOpen = (template: Template): boolean =>
  roundOf(template).status === CONTEST_STATUS.CREATED;

export const hasGames = (template: Template): boolean =>
  roundOf(template).status === CONTEST_STATUS.CONTEST_ENDED;

/** Returns the `intros` setting. null means that announcements.ts decides. */
export const introductionSetting = (): boolean | null => settings.intros;

/**
 * While a player searches for an instant match, the app shows one more invited player at this
 * interval.
 */
const INVITATION_INTERVAL_MS = 3000;

/**
 * Returns how many simulated players the app shows in a contest. `since` is the start of the
 * player's search.
 */
export function simulatedPlayersIn(template: Template, since: number): number {
  const { startTime, endTime, crowd } = roundOf(template);
  return template.contest === 'pooling'
    ? Math.floor((crowd * (now() - startTime)) / (endTime - startTime))
    : Math.min(crowd, Math.floor((now() - since) / INVITATION_INTERVAL_MS));
}

/** Returns the fields that the list of battles and the lobby messages have in common. */
export function contestFields(template: Template) {
  const { status, startTime, endTime } = roundOf(template);
  return {
    type: template.contest === 'pooling' ? CONTEST_TYPE.POOLING : CONTEST_TYPE.INSTANT,
    status,
    startTime: String(startTime),
    endTime: String(endTime),
  };
}

/** Returns the text that the app shows when a search or match has ended without a game. */
export function unplayedEndText(template: Template, wasMatched = false): string {
  const isContestOver = template.contest && !isOpen(template);
  const search = isContestOver ? 'This contest was cancelled' : 'No players found';
  const ending = wasMatched ? 'Your match was cancelled' : search;
  return template.fee > 0 ? `${ending}, and your buy-in is back` : ending;
}

function suspend(template: Template, status: number, ms: number): void {
  const startTime = now() + ms;
  Object.assign(roundOf(template), { status, startTime, endTime: startTime + settings.open });
  notifyAll(endListeners, template);
  notifyAll(changeListeners, template);
  after(ms, () => openNext(template));
}

const OUTCOMES: Record<string, (template: Template, ms: number) => void> = {
  cancelled: (template, ms) => suspend(template, CONTEST_STATUS.CONTEST_CANCELED, ms),
  late: (template, ms) => suspend(template, CONTEST_STATUS.TO_BE_CREATED, ms),
  tooFew(template) {
    roundOf(template).crowd = 0;
  },
  starts: (template) => endRound(template, roundOf(template)),
};

onControl(
  'contest',
  `{id, outcome, ms}: decides what happens to a pooling contest.
"starts": closes now, and its games start. "cancelled": is cancelled now. "tooFew": is cancelled when it closes.
"late": is not open yet. After "cancelled" and "late" the next one opens after so many milliseconds (10000).`,
  ({ id, outcome, ...options }) => {
    const template = findTemplate(id);
    const act = OUTCOMES[String(outcome)];
    if (template?.contest !== 'pooling' || !act) {
      throw new Error(`Unknown pooling contest ${id} or outcome ${outcome}`);
    }
    act(template, adjust({ ms: 10_000 }, options).ms);
    return contestFields(template);
  },
);
