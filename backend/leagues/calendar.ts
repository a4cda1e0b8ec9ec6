import { inIndia, now } from '../clock';
import { type Kind, kinds } from './kinds';
import type { League, Schedule } from './league';
import { type SimulatedPlayers, simulatePlayers } from './simulatedPlayers';

const MINUTE = 60_000;
/** One league begins as the last one ends, and entries to it are sold meanwhile. */
const CYCLE = 30 * MINUTE;

const DAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

const leagues = new Map<number, League>();

export function scheduleFrom(starts: number): Schedule {
  const ends = starts + CYCLE;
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
  /** Seats that others take, by the time entries are no longer sold. */
  others: number;
  /** They have taken them before anybody else could. */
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
    crowd: planCrowd(plan),
    entries: [],
    isCancelled: false,
    isSettled: false,
  };
  leagues.set(id, league);
  tell(league);
  return league;
}

/** The same league at another time; its other players come along. */
export function reschedule(league: League, schedule: Schedule): void {
  const others = league.crowd.entries.length;
  Object.assign(league, { schedule, crowd: planCrowd({ ...league, schedule, others }) });
  tell(league);
}

function planCrowd({ id, kind, schedule, others, isFilledAtOnce = false }: Plan): SimulatedPlayers {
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

/** Hears of each new league, and of each new schedule. */
export function onLeague(listener: (league: League) => void): void {
  listeners.add(listener);
}

function tell(league: League): void {
  for (const listener of listeners) {
    listener(league);
  }
}

/** In each cycle one league for money and one for the free build; every other pool is guaranteed. */
function addCycle(cycle: number): void {
  const schedule = scheduleFrom(cycle * CYCLE);
  const kind = cycle % 2 === 0 ? kinds.guaranteed : kinds.revised;
  for (const [index, offered] of [kind, kinds.credits].entries()) {
    const id = cycle * 2 + index;
    if (!leagues.has(id)) {
      const others = Math.round(offered.seats * (0.8 + ((cycle * 7) % 15) / 100));
      addLeague({ id, kind: offered, schedule, others });
    }
  }
}

/** All that anybody may still want to see: those of today, and the one to come. */
export function allLeagues(): League[] {
  const cycle = Math.floor(now() / CYCLE);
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
