import { randomUUID } from 'node:crypto';
import { type Account, accountOf } from '../accounts';
import { after, now } from '../clock';
import { adjust, onControl, refuseUnknown } from '../control';
import { type Battle, type OpenTable, openTable, type Seat, type Standing } from '../table';
import { type Chance, chanceOf } from '../table/dice';
import { paisa, payPrize, refund } from '../wallet';
import { avatarOf, computerSeats } from './avatars';
import { hasGames, isOpen, onContestEnd, searchTimes, stopWaiting } from './contests';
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
  `{shortest, computersAfter, longest, rules}, the first three in milliseconds:
shortest: a search can be seen so long, also when the opponent is there already;
computersAfter: from then on computers take the empty seats, null for never;
longest: a search that found nobody ends;
rules: what all games from now on are played by, such as {mode: "turns", turns: 1, seed: 5}: ${RULES.join(', ')}.
With the same seed the same opponents, seats and dice come again.`,
  (changes) => {
    const rules = Object(changes.rules);
    refuseUnknown(rules, RULES);
    if (rules.mode && rules.mode !== 'time' && rules.mode !== 'turns') {
      throw new Error(`No such mode: ${rules.mode}`);
    }
    return adjust(settings, changes);
  },
);

export interface Search {
  account: Account;
  template: Template;
  startedAt: number;
  endsAt: number;
  /** Under it the fee was booked; none for practice. */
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
/** The last game of each player, until he searches again. */
const games = new Map<number, Game>();
const hasPlayed = new Set<number>();
/** Goes on after a restart, since apps keep files under the ids of battles. */
let lastId = Math.floor(now() / 1000) % 100_000_000;

export function searchOf(userId: number): Search | undefined {
  return searches.get(userId);
}

/** Those who wait for this battle, longest first. */
export function searchesFor(template: Template): Search[] {
  return [...searches.values()].filter((search) => search.template === template);
}

/** The game that the player still takes part in. */
export function gameOf(userId: number): Game | undefined {
  const game = games.get(userId);
  const match = game?.table.match;
  return match?.phase === 'over' || match?.playerOf(userId)?.out ? undefined : game;
}

/** The player's last game, when he hasn't heard how it ended for him; others may still play it. */
export function missedGameOf(userId: number): Game | undefined {
  const game = games.get(userId);
  const hasLeft = game?.table.match.playerOf(userId)?.out === 'left';
  return hasLeft || game?.table.knowsEnd(userId) ? undefined : game;
}

/** The battle that the player searches an opponent for, or plays. */
export function templateOf(userId: number): Template | undefined {
  return (searchOf(userId) ?? gameOf(userId))?.template;
}

/** What has ended without a game, unless the player himself wanted it so. */
interface Parting {
  template: Template;
  /** There was a match, and it was called off. */
  wasMatched?: boolean;
}

type Listener = (userId: number, parting?: Parting) => void;
const listeners = new Set<Listener>();

/** Hears of every change in a player's search or game. */
export function onStatus(listener: Listener): void {
  listeners.add(listener);
}

function tell(userId: number, parting?: Parting): void {
  for (const listener of listeners) {
    listener(userId, parting);
  }
}

/** Who waits for a table of four sees its seats fill, and empty again. */
function notifyOtherSearchers(template: Template, userId?: number): void {
  const company = needsEverybody(template) ? searchesFor(template) : [];
  for (const { account } of company) {
    if (account.userId !== userId) {
      tell(account.userId);
    }
  }
}

onControl(
  'endSearch',
  `{mobile, outcome}: ends this player's search at once, in a "match" with computers or with "nobody".`,
  ({ mobile, outcome = 'match' }) => {
    const search = searchOf(accountOf(mobile).userId);
    if (!search) {
      throw new Error(`${mobile} searches for nobody`);
    }
    if (outcome === 'match') {
      startGame(search.template, [search]);
    } else if (outcome === 'nobody') {
      endSearch(search.account.userId, true);
    } else {
      throw new Error(`No such outcome: ${outcome}`);
    }
  },
);

/** There are only so many a day. */
const isFree = ({ fee, league }: Template) => fee === 0 && !league;

/** Takes the fee and looks for opponents. */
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
  // Taken before the timers, or they would find that a moment is still missing.
  const startedAt = now();
  const timers: (() => void)[] = [];
  // All who are in a pool are seated together, when it closes.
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
  tell(userId);
  notifyOtherSearchers(template, userId);
  return 'searching';
}

/** For a battle that can no longer be played. */
export function endSearchesFor(template: Template): void {
  for (const [userId, search] of searches) {
    if (search.template === template) {
      endSearch(userId, true);
    }
  }
}

/** Ends a search without a match; the fee goes back. */
export function endSearch(userId: number, timedOut = false): void {
  const search = searches.get(userId);
  if (search) {
    search.stopTimers();
    searches.delete(userId);
    giveBack(search.feeKey);
    tell(userId, timedOut ? search : undefined);
    notifyOtherSearchers(search.template);
  }
}

function giveBack(feeKey: string | undefined): void {
  if (feeKey) {
    refund(feeKey);
  }
}

/** Who has waited longest plays first; computers only fill up for someone who waits. */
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
  const chance = chanceOf(`${rules.seed ?? randomUUID()} seats`);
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
    stopWaiting(template);
  }
  for (const { account } of players) {
    tell(account.userId);
  }
  notifyOtherSearchers(template);
}

function inRandomOrder<T>(list: T[], chance: Chance): T[] {
  return list
    .map((item) => ({ item, place: chance(1_000_000) }))
    .sort((a, b) => a.place - b.place)
    .map(({ item }) => item);
}

/** Pays the prizes, or the fees back when the game was called off. */
function settle(game: Game, players: Search[], standings: Standing[]): void {
  const { battleId, template, seats, startedAt } = game;
  template.league?.over(battleId, standings);
  for (const { account, feeKey } of players) {
    const { userId } = account;
    const standing = standings.find((place) => place.userId === userId);
    const isCalledOff = standing?.outcome === 'cancelled';
    let prizeKey: string | undefined;
    if (isCalledOff) {
      giveBack(feeKey);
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
    // By now the player may be in the next game.
    if (games.get(userId) !== game) {
      continue;
    }
    if (isCalledOff && !game.table.knowsEnd(userId)) {
      // His way to the table may be barred; the lobby tells him, and nothing leads there any more.
      games.delete(userId);
      tell(userId, { template, wasMatched: true });
    } else {
      tell(userId);
    }
  }
}
