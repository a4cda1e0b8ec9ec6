/**
 * In a league, players buy entries and play several games per entry. The best score of each entry is ranked.
 * One cash league and one credits league start every half hour. Their schedule, relative to the start
 * (calendar.ts):
 *
 *   -15 min       Entries are sold. A player's first entry costs less.
 *    -1 min       First entries cost the full price.
 *     0           Games can be started.
 *   +27 min       No more entries are sold.
 *   +30 min       No more games can be started.
 *   +31 min       The settlement starts.
 *   +31 min 15 s  Prizes are paid, or later, as soon as the last game is over.
 */

import { LEADERBOARD_TOURNAMENT_STATE as STATE } from '@app/protocol/lobby/vocabulary';
import type { Account } from '../accounts';
import { now } from '../clock';
import type { Kind } from './kinds';
import type { SimulatedPlayers } from './simulatedPlayers';

/** Times of the backend's clock, in milliseconds. */
export interface Schedule {
  /** Entries are sold from `opens` to `closes`. */
  opens: number;
  /** Until then first entries cost less. */
  offerEnds: number;
  starts: number;
  closes: number;
  ends: number;
  settles: number;
  /** When prizes are paid, unless a game is still running. */
  paid: number;
}

export interface LeagueGame {
  battleId: string;
  /** Includes the points for a win and the penalty for leaving. */
  score: number;
  /** Infinity while the game is running. */
  endedAt: number;
  /** The penalty, if the player has left the game early. Others may still be playing. */
  leavingPenalty?: Kind['leavingCosts'];
  /** Everybody at the table, the winner first. */
  players: LeaguePlayer[];
}

interface LeaguePlayer {
  userId: number;
  name: string;
  avatar: string;
  /** From 1. Players with the same score have the same rank. */
  rank: number;
  score: number;
  joinedId: string;
}

/** The games that a player gets for one fee. Only the best one counts. */
export interface Entry {
  joinedId: string;
  account: Account;
  /** 1 for the player's first entry in this league, 2 for the second, and so on. */
  number: number;
  feeKey: string;
  games: LeagueGame[];
  /** Rank before the latest game; 0 if the entry had none. */
  previousRank: number;
}

export interface League {
  id: number;
  name: string;
  kind: Kind;
  schedule: Schedule;
  simulatedPlayers: SimulatedPlayers;
  entries: Entry[];
  isCancelled: boolean;
  isSettled: boolean;
}

export function stateOf({ schedule, isCancelled, isSettled }: League, at = now()): number {
  if (isCancelled) {
    return STATE.LEADERBOARD_CANCELED;
  }
  if (isSettled) {
    return STATE.SETTLEMENT_ENDED;
  }
  const steps = [
    [schedule.settles, STATE.SETTLEMENT_STARTED],
    [schedule.ends, STATE.LEADERBOARD_ENDED],
    [schedule.closes, STATE.LEADERBOARD_CLOSED],
    [schedule.starts, STATE.LEADERBOARD_STARTED],
    [schedule.offerEnds, STATE.ABOUT_TO_START],
    [schedule.opens, STATE.PRE_REGISTER],
  ] as const;
  return steps.find(([from]) => at >= from)?.[1] ?? STATE.LIVE_TIME;
}

const SELLING: readonly number[] = [
  STATE.PRE_REGISTER,
  STATE.ABOUT_TO_START,
  STATE.LEADERBOARD_STARTED,
];
const PLAYING: readonly number[] = [STATE.LEADERBOARD_STARTED, STATE.LEADERBOARD_CLOSED];

export const sellsEntries = (league: League): boolean =>
  SELLING.includes(stateOf(league)) && filledSeats(league) < league.kind.seats;

export const isInProgress = (league: League): boolean => PLAYING.includes(stateOf(league));

export const filledSeats = ({ kind, simulatedPlayers, entries }: League): number =>
  Math.min(kind.seats, simulatedPlayers.joinedBy(now()) + entries.length);

export const entriesOf = ({ entries }: League, userId: number): Entry[] =>
  entries.filter(({ account }) => account.userId === userId);

/** Number of games in the entry, without those lost as a penalty for leaving. */
export const gamesIn = ({ kind }: League, { games }: Entry): number =>
  kind.games - games.filter(({ leavingPenalty }) => leavingPenalty === 'game').length;

/** Number of games of the entry that the player can still start. */
export const gamesLeft = (league: League, entry: Entry | undefined): number =>
  entry ? gamesIn(league, entry) - entry.games.length : 0;

/** Whether the penalty for leaving the current game is another game, and not points. */
export const losesGame = (league: League, entry: Entry): boolean =>
  league.kind.leavingCosts === 'game' && gamesLeft(league, entry) > 0;

/** The player's entries with games left: several if a game was cancelled after the next entry was bought. */
export const openEntries = (league: League, userId: number): Entry[] =>
  entriesOf(league, userId).filter((entry) => gamesLeft(league, entry) > 0);

/** Number of games that the player can still start, over all entries. */
export const gamesLeftFor = (league: League, userId: number): number =>
  openEntries(league, userId).reduce((sum, entry) => sum + gamesLeft(league, entry), 0);

/** Returns the entry for the player's next game, or the latest entry if all games are played. */
export const currentEntry = (league: League, userId: number): Entry | undefined =>
  openEntries(league, userId)[0] ?? entriesOf(league, userId).at(-1);
