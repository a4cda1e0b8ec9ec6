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
  `{open, crowd, opponentAfter, longest, quiet, waits, intros}, times in milliseconds:
open: a pooling contest takes players for so long, then its games start and the next one opens;
crowd: players from elsewhere who come in meanwhile;
opponentAfter: a request for an instant match is answered after this, at once while somebody waits;
longest: a request that nobody answers ends, as with {opponentAfter: null};
quiet, waits: between two players from elsewhere who ask for an instant match, and how long each waits;
intros: whether the cards ask the app to introduce contests to newcomers, null for once in their evening.`,
  (changes) => adjust(settings, changes),
);

/** One pooling contest from its opening to the start of its games, or an instant one as it stands. */
interface Round {
  status: number;
  startTime: number;
  endTime: number;
  /** Players from elsewhere by the end; without any, nobody plays. */
  crowd: number;
  /** Until then somebody from elsewhere waits for an instant match. */
  waitingUntil: number;
}

type Listener = (template: Template) => void;
const changeListeners = new Set<Listener>();
const endListeners = new Set<Listener>();

/** Hears when a contest opens, closes, or finds or loses somebody who waits. */
export const onContestChange = (listener: Listener) => changeListeners.add(listener);

/** Hears of a pooling contest's end. Its games start, unless it has been called off. */
export const onContestEnd = (listener: Listener) => endListeners.add(listener);

const notifyAll = (listeners: Set<Listener>, template: Template) => {
  for (const listener of listeners) {
    listener(template);
  }
};

const rounds = new Map<Template, Round>();

/** Contests run from the moment at which somebody first asks for them. */
export function roundOf(template: Template): Round {
  return rounds.get(template) ?? begin(template);
}

function begin(template: Template): Round {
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
    after(settings.quiet, () => keepAsking(template));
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
  begin(template);
  notifyAll(changeListeners, template);
}

/** A player from elsewhere asks for an instant match. */
export function simulateWaitingPlayer(template: Template): void {
  roundOf(template).waitingUntil = now() + settings.waits;
  notifyAll(changeListeners, template);
  after(settings.waits, () => notifyAll(changeListeners, template));
}

function keepAsking(template: Template): void {
  simulateWaitingPlayer(template);
  after(settings.waits + settings.quiet, () => keepAsking(template));
}

/** Who waited for an instant match has found one. */
export function stopWaiting(template: Template): void {
  roundOf(template).waitingUntil = 0;
}

/** For a search that begins now: when computers take the empty seats, and when it ends. */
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

/** Nothing when it is left to the player's evening. */
export const asksForIntroduction = (): boolean | null => settings.intros;

/** Milliseconds between two players who are invited to an instant match. */
const INVITES = 3000;

/** Players in the contest besides those of this backend. */
export function othersIn(template: Template, since: number): number {
  const { startTime, endTime, crowd } = roundOf(template);
  return template.contest === 'pooling'
    ? Math.floor((crowd * (now() - startTime)) / (endTime - startTime))
    : Math.min(crowd, Math.floor((now() - since) / INVITES));
}

/** As both of the app's records of a contest name these fields. */
export function contestFields(template: Template) {
  const { status, startTime, endTime } = roundOf(template);
  return {
    type: template.contest === 'pooling' ? CONTEST_TYPE.POOLING : CONTEST_TYPE.INSTANT,
    status,
    startTime: String(startTime),
    endTime: String(endTime),
  };
}

/** What the app is told when a search for the contest ends without a game. */
export function partingWords(template: Template, wasMatched = false): string {
  const isContestOver = template.contest && !isOpen(template);
  const search = isContestOver ? 'This contest was cancelled' : 'No players found';
  const ending = wasMatched ? 'Your match was cancelled' : search;
  return template.fee > 0 ? `${ending}, and your buy-in is back` : ending;
}

function pause(template: Template, status: number, ms: number): void {
  const startTime = now() + ms;
  Object.assign(roundOf(template), { status, startTime, endTime: startTime + settings.open });
  notifyAll(endListeners, template);
  notifyAll(changeListeners, template);
  after(ms, () => openNext(template));
}

const OUTCOMES: Record<string, (template: Template, ms: number) => void> = {
  cancelled: (template, ms) => pause(template, CONTEST_STATUS.CONTEST_CANCELED, ms),
  late: (template, ms) => pause(template, CONTEST_STATUS.TO_BE_CREATED, ms),
  tooFew(template) {
    roundOf(template).crowd = 0;
  },
  starts: (template) => endRound(template, roundOf(template)),
};

onControl(
  'contest',
  `{id, outcome, ms}: this pooling contest is called off at once ("cancelled"), at its end for want of
players ("tooFew"), opens late ("late"; the next one after the milliseconds, 10 s), or starts ("starts").`,
  ({ id, outcome, ...options }) => {
    const template = findTemplate(id);
    const act = OUTCOMES[String(outcome)];
    if (template?.contest !== 'pooling' || !act) {
      throw new Error('No such contest or outcome');
    }
    act(template, adjust({ ms: 10_000 }, options).ms);
    return contestFields(template);
  },
);
