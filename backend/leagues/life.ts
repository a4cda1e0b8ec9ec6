import { LEADERBOARD_TOURNAMENT_STATE as STATE } from '@app/protocol/lobby/vocabulary';
import { after, now } from '../clock';
import { endSearchesFor } from '../lobby/matchmaking';
import { paisa, payPrize } from '../wallet';
import { allLeagues, onLeague } from './calendar';
import { refundEntries } from './entries';
import { hasRunningGames, onEntryChange, templateOf } from './games';
import { isInProgress, type League, stateOf } from './league';
import { rankingOf } from './ranking';

type Listener = (league: League) => void;
const listeners = new Set<Listener>();

/** Hears of each new state of a league. */
export function onState(listener: Listener): void {
  listeners.add(listener);
}

const toldStates = new WeakMap<League, number>();
const LOOK_AHEAD = 10 * 60_000;

/** Does what is due, and comes back for the next step. */
export function advance(league: League): void {
  const isPaid = now() >= league.schedule.paid && !hasRunningGames(league);
  if (isPaid && stateOf(league) === STATE.SETTLEMENT_STARTED) {
    settle(league);
  }
  const state = stateOf(league);
  if (toldStates.get(league) !== state) {
    const isNew = !toldStates.has(league);
    toldStates.set(league, state);
    if (!isInProgress(league)) {
      endSearchesFor(templateOf(league));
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

/** Pays each place once. */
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
// The last running game may be what the prizes wait for.
onEntryChange((league) => advance(league));

/** From now on one league follows the other, whether or not anybody looks. */
export function keepLeaguesComing(): void {
  allLeagues();
  after(LOOK_AHEAD, keepLeaguesComing);
}
