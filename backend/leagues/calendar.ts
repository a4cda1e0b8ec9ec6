import { inIndia, now } from '../clock';
import { type Kind, kinds } from './kinds';
import type { League, Schedule } from './league';
import { type SimulatedPlayers, simulatePlayers } from './simulatedPlayers';

const MINUTE = 60_000;
/** Each league starts when the one before ends. */
const CYCLE_MS = 30 * MINUTE;

const DAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

const leagues = new Map<number, League>();

export function scheduleFrom(starts: number): Schedule {
  const ends = starts + CYCLE_MS;
  return {
    opens: starts - 15 * MINUTE,
    offerEnds: starts - MINUTE,
    starts,
    closes: ends - 3 * MINUTE,
    ends,
    settles: ends + MINUTE,
    paid: ends + 1.25 * MINUTE,
  };
}

export interface Plan {
  id: number;
  kind: Kind;
  schedule: Schedule;
  /** Number of simulated players who join until entries are no longer sold. */
  others: number;
  /** The simulated players join as soon as entries are sold, before any real player can join. */
  isFilledAtOnce?: boolean;
}

export function addLeague(plan: Plan): League {
  const { id, kind, schedule } = plan;
  const day = inIndia(schedule.starts).getUTCDay();
  const league: League = {
    id,
    name: `${DAYS[day]} League`,
    kind,
    schedule,
    simulatedPlayers: planSimulatedPlayers(plan),
    entries: [],
    isCancelled: false,
    isSettled: false,
  };
  leagues.set(id, league);
  notifyListeners(league);
  return league;
}

/** Moves a league to another time. Its entries stay, and the simulated players are planned again. */
export function reschedule(league: League, schedule: Schedule): void {
  const others = league.simulatedPlayers.entries.length;
  Object.assign(league, {
    schedule,
    simulatedPlayers: planSimulatedPlayers({ ...league, schedule, others }),
  });
  notifyListeners(league);
}

function planSimulatedPlayers({
  id,
  kind,
  schedule,
  others,
  isFilledAtOnce = false,
}: Plan): SimulatedPlayers {
  const { opens, closes, starts, ends } = schedule;
  return simulatePlayers(String(id), {
    count: others,
    games: kind.games,
    opens,
    closes: isFilledAtOnce ? opens : closes,
    starts,
    ends,
  });
}

const listeners = new Set<(league: League) => void>();

/** Calls the listener for each new league, and after each change of a schedule. */
export function onLeague(listener: (league: League) => void): void {
  listeners.add(listener);
}

function notifyListeners(league: League): void {
  for (const listener of listeners) {
    listener(league);
  }
}

/** Adds a cash league and a credits league. In every second cycle the cash prizes are guaranteed. */
function addCycle(cycle: number): void {
  const schedule = scheduleFrom(cycle * CYCLE_MS);
  const kind = cycle % 2 === 0 ? kinds.guaranteed : kinds.revised;
  for (const [index, offered] of [kind, kinds.credits].entries()) {
    const id = cycle * 2 + index;
    if (!leagues.has(id)) {
      const others = Math.round(offered.seats * (0.8 + ((cycle * 7) % 15) / 100));
      addLeague({ id, kind: offered, schedule, others });
    }
  }
}

/** Returns the leagues of the last 24 hours and the next ones. Only this function adds the regular leagues. */
export function allLeagues(): League[] {
  const cycle = Math.floor(now() / CYCLE_MS);
  addCycle(cycle);
  addCycle(cycle + 1);
  for (const [id, { schedule }] of leagues) {
    if (now() - schedule.settles > 24 * 60 * MINUTE) {
      leagues.delete(id);
    }
  }
  return [...leagues.values()];
}

export const findLeague = (id: unknown): League | undefined =>
  allLeagues().find((league) => league.id === Number(id));
