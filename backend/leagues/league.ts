import { LEADERBOARD_TOURNAMENT_STATE as STATE } from '@app/protocol/lobby/vocabulary';
import type { Account } from '../accounts';
import { now } from '../clock';
import type { Kind } from './kinds';
import type { SimulatedPlayers } from './simulatedPlayers';

/** When what happens, on the backend's clock. */
export interface Schedule {
  /** Entries are sold from here until `closes`, the first ones at the offer's price. */
  opens: number;
  offerEnds: number;
  starts: number;
  closes: number;
  ends: number;
  settles: number;
  /** Or as soon as the last game is over. */
  paid: number;
}

export interface LeagueGame {
  battleId: string;
  /** With what the league adds for a win or takes for leaving. */
  score: number;
  /** Infinity while it runs. */
  endedAt: number;
  /** The player has left it, at this price; others may still play it. */
  leftFor?: Kind['leavingCosts'];
  /** Who sat there, the best first. */
  players: LeaguePlayer[];
}

interface LeaguePlayer {
  userId: number;
  name: string;
  avatar: string;
  /** From 1; a draw shares it. */
  rank: number;
  score: number;
  joinedId: string;
}

/** What one fee buys: a number of games, of which the best counts. */
export interface Entry {
  joinedId: string;
  account: Account;
  /** From 1: the player's first, second, … in this league. */
  number: number;
  feeKey: string;
  games: LeagueGame[];
  /** The rank before the latest game; 0 for none. */
  previousRank: number;
}

export interface League {
  id: number;
  name: string;
  kind: Kind;
  schedule: Schedule;
  crowd: SimulatedPlayers;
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

export const filledSeats = ({ kind, crowd, entries }: League): number =>
  Math.min(kind.seats, crowd.joinedBy(now()) + entries.length);

export const entriesOf = ({ entries }: League, userId: number): Entry[] =>
  entries.filter(({ account }) => account.userId === userId);

/** Games of the entry, but for those that leaving others has cancelled. */
export const gamesIn = ({ kind }: League, { games }: Entry): number =>
  kind.games - games.filter(({ leftFor }) => leftFor === 'game').length;

/** Those that the player may still begin. */
export const gamesLeft = (league: League, entry: Entry | undefined): number =>
  entry ? gamesIn(league, entry) - entry.games.length : 0;

/** Whether leaving the entry's present game costs the player the next one. */
export const losesGame = (league: League, entry: Entry): boolean =>
  league.kind.leavingCosts === 'game' && gamesLeft(league, entry) > 0;

/** More than one when a game was called off after the next entry had been bought. */
export const openEntries = (league: League, userId: number): Entry[] =>
  entriesOf(league, userId).filter((entry) => gamesLeft(league, entry) > 0);

/** All games that the player has paid for and may still begin. */
export const gamesLeftFor = (league: League, userId: number): number =>
  openEntries(league, userId).reduce((sum, entry) => sum + gamesLeft(league, entry), 0);

/** The one that the next game belongs to; the latest once all are played. */
export const currentEntry = (league: League, userId: number): Entry | undefined =>
  openEntries(league, userId)[0] ?? entriesOf(league, userId).at(-1);
