import { LEADERBOARD_TOURNAMENT_STATE as STATE } from '@app/protocol/lobby/vocabulary';
import { after, now } from '../clock';
import { endSearchesFor } from '../lobby/matchmaking';
import { paisa, payPrize } from '../wallet';
import { allLeagues, onLeague } from './calendar';
import { refundEntries } from './entries';
import { hasRunningGames, leagueTemplateOf, onEntryChange } from './games';
import { isInProgress, type League, stateOf } from './league';
import { rankingOf } from './ranking';

type Listener = (league: League) => void;
const listeners = new Set<Listener>();

/** Calls the listener whenever a league enters a new state. */
export function onLeagueState(listener: Listener): void {
  listeners.add(listener);
}

const reportedStates = new WeakMap<League, number>();
const CREATION_INTERVAL_MS = 10 * 60_000;

/** Pays the prizes if they are due, and reports a new state. `planSteps` calls it at each time of the schedule. */
export function advance(league: League): void {
  const isPaid = now() >= league.schedule.paid && !hasRunningGames(league);
  if (isPaid && stateOf(league) === STATE.SETTLEMENT_STARTED) {
    settle(league);
  }
  const state = stateOf(league);
  if (reportedStates.get(league) !== state) {
    const isNew = !reportedStates.has(league);
    reportedStates.set(league, state);
    if (!isInProgress(league)) {
      endSearchesFor(leagueTemplateOf(league));
    }
    if (!isNew) {
      for (const listener of listeners) {
        listener(league);
      }
    }
  }
}

function planSteps(league: League): void {
  const next = Object.values(league.schedule).find((time) => time > now());
  if (next !== undefined) {
    after(next - now(), () => {
      advance(league);
      planSteps(league);
    });
  }
}

/** Pays the prizes of real players. Simulated players get none. */
function settle(league: League): void {
  const own = new Set(league.entries.map(({ joinedId }) => joinedId));
  for (const { joinedId, userId, prize } of rankingOf(league)) {
    if (prize > 0 && own.has(joinedId)) {
      payPrize(`league:${joinedId}`, userId, paisa(prize), league.kind.currency);
    }
  }
  league.isSettled = true;
}

export function cancel(league: League): void {
  league.isCancelled = true;
  refundEntries(league);
  advance(league);
}

onLeague((league) => {
  advance(league);
  planSteps(league);
});
// If this was the last running game of the league, its prizes may be due now.
onEntryChange((league) => advance(league));

/** Only `allLeagues()` creates leagues, so call it every 10 minutes even without requests. */
export function createLeaguesRegularly(): void {
  allLeagues();
  after(CREATION_INTERVAL_MS, createLeaguesRegularly);
}
