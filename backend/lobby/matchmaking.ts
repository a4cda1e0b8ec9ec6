/**
 * Finds opponents for players, and pays their prizes after the game.
 *
 * - A player has one search or one game at a time. The entry fee is taken when the search starts.
 * - A search lasts at least `shortest`. After that, the game starts as soon as enough players
 *   search for the same battle. Those who have waited longest come first.
 * - After `computersAfter`, computer players take the empty seats. After `longest` the search ends.
 * - The games of a pooling contest all start when it closes, with computer players on the empty
 *   seats.
 * - The fee is refunded if a search ends without a game, or if the game is cancelled.
 */

import { randomUUID } from 'node:crypto';
import { type Account, accountOf } from '../accounts';
import { after, now } from '../clock';
import { adjust, onControl, refuseUnknown } from '../control';
import { type Battle, type OpenTable, openTable, type Seat, type Standing } from '../table';
import { type RandomInteger, seededRandom } from '../table/dice';
import { paisa, payPrize, refund } from '../wallet';
import { avatarOf, computerSeats } from './avatars';
import { endSimulatedWait, hasGames, isOpen, onContestEnd, searchTimes } from './contests';
import { payEntry } from './entryFee';
import { countFreeBattle, freeBattlesLeft, giveFreeBattleBack } from './freeBattles';
import { addFinishedGame } from './history';
import { needsEverybody, type Template } from './templates';

const RULES = ['mode', 'duration', 'turns', 'seed', 'bonus', 'endsPlainly'] as const;

const settings = {
  shortest: 1500,
  computersAfter: 4000 as number | null,
  longest: 30_000,
  rules: {} as Partial<Pick<Battle, (typeof RULES)[number]>>,
};

onControl(
  'matchmaking',
  `{shortest, computersAfter, longest, rules}: settings for searches and games, times in milliseconds.
shortest: how long a search lasts at least, even if an opponent is already waiting.
computersAfter: when computer players take the empty seats. null means never.
longest: when a search without opponents ends.
rules: replaces rules of all new games, such as {mode: "turns", turns: 1, seed: 5}. Known are ${RULES.join(', ')}.
The same seed gives the same opponents, seats and dice.`,
  (changes) => {
    const rules = Object(changes.rules);
    refuseUnknown(rules, RULES);
    if (rules.mode && rules.mode !== 'time' && rules.mode !== 'turns') {
      throw new Error(`Unknown mode: ${rules.mode}`);
    }
    return adjust(settings, changes);
  },
);

export interface Search {
  account: Account;
  template: Template;
  startedAt: number;
  endsAt: number;
  /** Key of the fee in the wallet. Undefined for free battles. */
  feeKey: string | undefined;
  stopTimers(): void;
}

export interface Game {
  battleId: string;
  template: Template;
  seats: Seat[];
  table: OpenTable;
  startedAt: number;
}

const searches = new Map<number, Search>();
/** Last game of each player. It is deleted when the player starts another search. */
const games = new Map<number, Game>();
const hasPlayed = new Set<number>();
/**
 * Starts with the current time, so that ids don't repeat after a restart: apps name files by battle
 * ids.
 */
let lastId = Math.floor(now() / 1000) % 100_000_000;

export function searchOf(userId: number): Search | undefined {
  return searches.get(userId);
}

/** Returns the searches for a battle, the oldest first. */
export function searchesFor(template: Template): Search[] {
  return [...searches.values()].filter((search) => search.template === template);
}

/** Returns the game in which the player still takes part. */
export function gameOf(userId: number): Game | undefined {
  const game = games.get(userId);
  const match = game?.table.match;
  return match?.phase === 'over' || match?.playerOf(userId)?.out ? undefined : game;
}

/**
 * Returns the player's last game if the player has not left it, and has not seen its result yet.
 * The other players may still be playing.
 */
export function missedGameOf(userId: number): Game | undefined {
  const game = games.get(userId);
  const hasLeft = game?.table.match.playerOf(userId)?.out === 'left';
  return hasLeft || game?.table.hasSeenResult(userId) ? undefined : game;
}

/** Returns the battle that the player is searching or playing. */
export function templateOf(userId: number): Template | undefined {
  return (searchOf(userId) ?? gameOf(userId))?.template;
}

/** A search or match that ended without a game, although the player did not cancel it. */
interface UnplayedEnd {
  template: Template;
  /** Opponents had been found, but the game was cancelled. */
  wasMatched?: boolean;
}

type Listener = (userId: number, unplayedEnd?: UnplayedEnd) => void;
const listeners = new Set<Listener>();

/** Calls the listener after each change in a player's search or game. */
export function onStatus(listener: Listener): void {
  listeners.add(listener);
}

function notifyListeners(userId: number, unplayedEnd?: UnplayedEnd): void {
  for (const listener of listeners) {
    listener(userId, unplayedEnd);
  }
}

/**
 * Calls the listeners for all other players who search for this battle. Only needed for battles of
 * four that aren't contests, because their search screen shows who has joined.
 */
function notifyOtherSearchers(template: Template, userId?: number): void {
  const searchers = needsEverybody(template) ? searchesFor(template) : [];
  for (const { account } of searchers) {
    if (account.userId !== userId) {
      notifyListeners(account.userId);
    }
  }
}

onControl(
  'endSearch',
  `{mobile, outcome}: ends this player's search at once: with a "match" against computer players, or with "nobody".`,
  ({ mobile, outcome = 'match' }) => {
    const search = searchOf(accountOf(mobile).userId);
    if (!search) {
      throw new Error(`Player ${mobile} is not searching`);
    }
    if (outcome === 'match') {
      startGame(search.template, [search]);
    } else if (outcome === 'nobody') {
      endSearch(search.account.userId, true);
    } else {
      throw new Error(`Unknown outcome: ${outcome}`);
    }
  },
);

/**
 * Free battles are limited per day. League games have no fee either, but were paid with the
 * league's entry.
 */
const isFree = ({ fee, league }: Template) => fee === 0 && !league;

/** Takes the entry fee and starts the search. The result says why, if this isn't possible. */
export function startSearch(
  account: Account,
  template: Template,
): 'searching' | 'busy' | 'closed' | 'lowBalance' | 'noFreeBattles' {
  const { userId } = account;
  if (templateOf(userId)) {
    return 'busy';
  }
  if (template.contest && !isOpen(template)) {
    return 'closed';
  }
  lastId += 1;
  const feeKey = template.fee > 0 ? `fee:${lastId}` : undefined;
  if (feeKey) {
    if (payEntry(feeKey, userId, template) === 'refused') {
      return 'lowBalance';
    }
  } else if (isFree(template) && freeBattlesLeft(userId) === 0) {
    return 'noFreeBattles';
  }
  games.delete(userId);
  const { shortest } = settings;
  const { computersAfter, longest } = template.contest ? searchTimes(template) : settings;
  // Has to be set before the timers: `seatWaiting` compares it with the time at which they fire.
  const startedAt = now();
  const timers: (() => void)[] = [];
  // The players of a pooling contest are seated when it closes, in `onContestEnd`.
  if (template.contest !== 'pooling') {
    timers.push(after(shortest, () => seatWaiting(template)));
    timers.push(after(longest, () => endSearch(userId, true)));
  }
  if (computersAfter !== null) {
    timers.push(after(Math.max(shortest, computersAfter), () => seatWaiting(template, true)));
  }
  searches.set(userId, {
    account,
    template,
    startedAt,
    endsAt: startedAt + longest,
    feeKey,
    stopTimers: () => {
      for (const stop of timers) {
        stop();
      }
    },
  });
  notifyListeners(userId);
  notifyOtherSearchers(template, userId);
  return 'searching';
}

/** Ends all searches for a battle that can no longer be played. */
export function endSearchesFor(template: Template): void {
  for (const [userId, search] of searches) {
    if (search.template === template) {
      endSearch(userId, true);
    }
  }
}

/**
 * Ends a player's search and refunds the fee. With `timedOut` the player gets a message about it.
 */
export function endSearch(userId: number, timedOut = false): void {
  const search = searches.get(userId);
  if (search) {
    search.stopTimers();
    searches.delete(userId);
    refundFee(search.feeKey);
    notifyListeners(userId, timedOut ? search : undefined);
    notifyOtherSearchers(search.template);
  }
}

function refundFee(feeKey: string | undefined): void {
  if (feeKey) {
    refund(feeKey);
  }
}

/**
 * Starts a game if enough players search for the battle. With `withComputers` one player is enough,
 * and computer players take the other seats.
 */
function seatWaiting(template: Template, withComputers = false): void {
  const waiting = searchesFor(template)
    .filter(({ startedAt }) => now() - startedAt >= settings.shortest)
    .slice(0, template.players);
  if (waiting.length === template.players || (withComputers && waiting.length > 0)) {
    startGame(template, waiting);
  }
}

onContestEnd((template) => {
  const waiting = searchesFor(template);
  while (waiting.length > 0) {
    const players = waiting.splice(0, template.players);
    if (hasGames(template)) {
      startGame(template, players);
    } else {
      for (const { account } of players) {
        endSearch(account.userId, true);
      }
    }
  }
});

function startGame(template: Template, players: Search[]): void {
  lastId += 1;
  const battleId = String(lastId);
  const rules = { ...template.rules, ...settings.rules };
  const chance = seededRandom(`${rules.seed ?? randomUUID()} seats`);
  const seats: Seat[] = players.map(({ account }) => ({
    userId: account.userId,
    name: account.displayName,
    avatar: avatarOf(account),
    isNew: !hasPlayed.has(account.userId),
  }));
  seats.push(...computerSeats(template.players - seats.length, seats, chance));
  const table = openTable(
    {
      battleId,
      ...rules,
      prizes: template.prizes,
      isForMoney: template.fee > 0 && template.currency === 'cash',
      needsEverybody: needsEverybody(template),
      league: template.league?.begin(battleId, seats),
    },
    inRandomOrder(seats, chance),
    (standings) => settle(game, players, standings),
  );
  const game: Game = { battleId, template, seats, table, startedAt: now() };
  for (const { account, stopTimers } of players) {
    stopTimers();
    searches.delete(account.userId);
    games.set(account.userId, game);
    hasPlayed.add(account.userId);
    if (isFree(template)) {
      countFreeBattle(account.userId);
    }
  }
  if (template.contest === 'instant') {
    endSimulatedWait(template);
  }
  for (const { account } of players) {
    notifyListeners(account.userId);
  }
  notifyOtherSearchers(template);
}

function inRandomOrder<T>(list: T[], chance: RandomInteger): T[] {
  return list
    .map((item) => ({ item, place: chance(1_000_000) }))
    .sort((a, b) => a.place - b.place)
    .map(({ item }) => item);
}

/** Called at the end of a game. Pays the prizes, or refunds the fees if the game was cancelled. */
function settle(game: Game, players: Search[], standings: Standing[]): void {
  const { battleId, template, seats, startedAt } = game;
  template.league?.over(battleId, standings);
  for (const { account, feeKey } of players) {
    const { userId } = account;
    const standing = standings.find((place) => place.userId === userId);
    const isCancelled = standing?.outcome === 'cancelled';
    let prizeKey: string | undefined;
    if (isCancelled) {
      refundFee(feeKey);
      if (isFree(template)) {
        giveFreeBattleBack(userId);
      }
    } else if (standing && standing.prize > 0) {
      prizeKey = `prize:${battleId}:${userId}`;
      payPrize(prizeKey, userId, paisa(standing.prize), template.currency);
    }
    const endedAt = now();
    const keys = { feeKey, prizeKey };
    addFinishedGame({ battleId, userId, template, seats, standings, startedAt, endedAt, ...keys });
    // The player may already have started another search.
    if (games.get(userId) !== game) {
      continue;
    }
    if (isCancelled && !game.table.hasSeenResult(userId)) {
      // The player is not connected to the table, and perhaps can't reach it. So the lobby reports
      // the cancellation, and no longer sends the player to this table.
      games.delete(userId);
      notifyListeners(userId, { template, wasMatched: true });
    } else {
      notifyListeners(userId);
    }
  }
}
