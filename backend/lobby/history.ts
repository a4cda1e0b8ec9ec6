import { accountOf } from '../accounts';
import { onControl } from '../control';
import type { Seat, Standing } from '../table';
import type { Template } from './templates';

/**
 * A finished or cancelled game, as seen by one player. Each player at the table gets a separate
 * record, except for computer players.
 */
export interface PlayedGame {
  battleId: string;
  userId: number;
  template: Template;
  /** All players at the table, including computer players. */
  seats: readonly Seat[];
  standings: readonly Standing[];
  startedAt: number;
  endedAt: number;
  /**
   * Keys of the wallet transactions for fee and prize. If nothing was paid, the key is undefined or
   * has no transaction.
   */
  feeKey?: string;
  prizeKey?: string;
  /** The record stands for an entry to a league: several games for one fee. */
  isLeague?: boolean;
}

const played = new Map<number, PlayedGame[]>();
onControl(
  'games',
  '{mobile}: returns the number of this player’s games, cancelled ones included, and the outcome of the last.',
  ({ mobile }) => {
    const { userId } = accountOf(mobile);
    const games = gamesOf(userId);
    const last = games.at(-1)?.standings.find((standing) => standing.userId === userId)?.outcome;
    return { count: games.length, last };
  },
);

const listeners = new Set<(game: PlayedGame) => void>();

/** Adds the record of a game, and calls the `onGamePlayed` listeners. */
export function addFinishedGame(game: PlayedGame): void {
  addPastGame(game);
  for (const listener of listeners) {
    listener(game);
  }
}

/**
 * Adds a record without calling the listeners: a game of a simulated history, or an entry to a
 * league. Replaces the entry's earlier record.
 */
export function addPastGame(game: PlayedGame): void {
  const isEarlierRecord = ({ battleId }: PlayedGame) =>
    game.isLeague === true && battleId === game.battleId;
  const others = gamesOf(game.userId).filter((other) => !isEarlierRecord(other));
  played.set(game.userId, [...others, game]);
}

/** Returns the player's games, the latest last. */
export function gamesOf(userId: number): readonly PlayedGame[] {
  return played.get(userId) ?? [];
}

/**
 * Calls the listener after each game, once for every player except computer players. Fee and prize
 * are already in the wallet.
 */
export function onGamePlayed(listener: (game: PlayedGame) => void): void {
  listeners.add(listener);
}
