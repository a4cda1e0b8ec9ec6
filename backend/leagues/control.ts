/*
 * Registers control commands that list leagues, put one into a chosen state, play entries for a
 * player and push league tiles. A state is not stored: `stateOf` derives it from the schedule, so
 * the commands choose a start time that yields the wanted state. Only cancelling needs an extra
 * step.
 */
import { LEADERBOARD_TOURNAMENT_STATE as STATE } from '@app/protocol/lobby/vocabulary';
import { accountOf } from '../accounts';
import { now } from '../clock';
import { adjust, isNone, onControl } from '../control';
import { avatarOf } from '../lobby/avatars';
import { openConnections } from '../lobby/connections';
import { addLeague, allLeagues, findLeague, reschedule, scheduleFrom } from './calendar';
import { buyEntry, priceFor } from './entries';
import { type Kind, kinds } from './kinds';
import { currentEntry, gamesLeftFor, type League, stateOf } from './league';
import { sendLeagueTiles } from './leagueMessages';
import { advance, cancel } from './lifecycle';

/** Minutes from now until the start of a league that is in this state. */
const STARTS_IN: Readonly<Record<string, number>> = {
  LIVE_TIME: 16,
  PRE_REGISTER: 10,
  ABOUT_TO_START: 0.5,
  LEADERBOARD_STARTED: -5,
  LEADERBOARD_CLOSED: -28,
  LEADERBOARD_ENDED: -30.5,
  SETTLEMENT_STARTED: -31.1,
  SETTLEMENT_ENDED: -32,
  LEADERBOARD_CANCELED: -5,
};

/**
 * Raised before use, so the first league created here gets 9001. An unknown kind still uses up a
 * number.
 */
let lastId = 9000;

/**
 * Numeric strings work too, because `findLeague` converts the id.
 */
function leagueOf(id: unknown): League {
  const league = findLeague(id);
  if (!league) {
    throw new Error(`No such league: ${id}`);
  }
  return league;
}

function describe(league: League) {
  const { id, name, kind } = league;
  return { id, name, state: STATE[stateOf(league) as 0], currency: kind.currency };
}

onControl(
  'leagues',
  '{}: lists the leagues of the last 24 hours and the next ones, with their states.',
  () => allLeagues().map(describe),
);

onControl(
  'league',
  `{state, minutes, kind, others, filled, id, ...changes}: creates a league in this state, such as
"PRE_REGISTER" or "LEADERBOARD_STARTED".
minutes: time until the start of the league, instead of a state.
kind: "guaranteed", "revised" or "credits". The changes replace fields of the kind, as in {seats: 50, games: 1}.
others: number of simulated players. With {filled: true} they join as soon as entries are sold.
id: moves this league to the state instead of creating one.`,
  ({
    state = 'PRE_REGISTER',
    minutes,
    kind: name = 'guaranteed',
    others,
    filled,
    id,
    ...changes
  }) => {
    // `minutes` wins over `state`. With LEADERBOARD_CLOSED the start was 28 minutes ago, between
    // the end of sales at +27 and the end at +30. An unknown state becomes NaN and is refused
    // below.
    const startsIn = Number(minutes ?? STARTS_IN[String(state)]);
    if (!Number.isFinite(startsIn)) {
      throw new Error(`Unknown state or invalid minutes: ${minutes ?? state}`);
    }
    const schedule = scheduleFrom(now() + startsIn * 60_000);
    let league = isNone(id) ? undefined : leagueOf(id);
    if (league) {
      // Entries and the number of simulated players stay; `kind`, `others`, `filled` and the
      // changes have no effect here.
      reschedule(league, schedule);
      advance(league);
    } else {
      lastId += 1;
      // A Map finds only the listed kinds, not inherited names such as "toString".
      const base = new Map<unknown, Kind>(Object.entries(kinds)).get(name);
      if (!base) {
        throw new Error(`No such kind: ${name}`);
      }
      // The copy keeps replaced fields out of the kind that the regular leagues share.
      const kind = adjust({ ...base }, changes);
      // Uses the changed seats: 2500 give 2125 players, 100 give 85.
      const count = Number(others ?? Math.round(kind.seats * 0.85));
      const isFilledAtOnce = filled === true;
      league = addLeague({ id: lastId, kind, schedule, others: count, isFilledAtOnce });
    }
    // The schedule alone would give LEADERBOARD_STARTED.
    if (state === 'LEADERBOARD_CANCELED') {
      cancel(league);
    }
    return describe(league);
  },
);

onControl(
  'leagueEntry',
  `{id, mobile, scores}: buys an entry for this player, unless the player has games left in the league, and
adds finished games with these scores.`,
  ({ id, mobile, scores = [] }) => {
    const league = leagueOf(id);
    const account = accountOf(mobile);
    const { fee, discount } = priceFor(league, account.userId);
    // Passing the current price as the confirmed one satisfies the price check. With games left,
    // nothing is charged.
    const error = buyEntry(league, account, fee - discount);
    const entry = currentEntry(league, account.userId);
    for (const score of scores as number[]) {
      const { userId, displayName } = account;
      const joinedId = entry?.joinedId ?? '';
      const avatar = avatarOf(account);
      const players = [{ userId, name: displayName, avatar, rank: 1, score, joinedId }];
      // Each push raises the count, so the ids run given0, given1 and so on within an entry.
      const battleId = `given${entry?.games.length}`;
      // Bypasses `begin` and `over`, so no entry listener runs.
      entry?.games.push({ battleId, score, endedAt: now(), players });
    }
    return { error, joinedId: entry?.joinedId, gamesLeft: gamesLeftFor(league, account.userId) };
  },
);

onControl(
  'leagueTile',
  '{ids}: shows the tiles of these leagues, or of all, to every connected player who can join or play them.',
  ({ ids }) => {
    // Accepts one id or a list; an unknown id throws before any tile is sent.
    const leagues = isNone(ids) ? allLeagues() : [ids].flat().map(leagueOf);
    for (const connection of openConnections()) {
      sendLeagueTiles(connection, leagues);
    }
  },
);
