import { accountOf } from '../accounts';
import { onControl } from '../control';
import type { Seat, Standing } from '../table';
import type { Template } from './templates';

/** A game as one of its players remembers it. */
export interface PlayedGame {
  battleId: string;
  userId: number;
  template: Template;
  /** Everybody at the table, computers too. */
  seats: readonly Seat[];
  standings: readonly Standing[];
  startedAt: number;
  endedAt: number;
  /** Under these keys the wallet knows the fee and the prize; not there when nothing was booked. */
  feeKey?: string;
  prizeKey?: string;
  /** A whole league: one fee for several games. */
  isLeague?: boolean;
}

const played = new Map<number, PlayedGame[]>();
onControl(
  'games',
  '{mobile}: how many games this player has ended, and how the last one did.',
  ({ mobile }) => {
    const { userId } = accountOf(mobile);
    const games = gamesOf(userId);
    const last = games.at(-1)?.standings.find((standing) => standing.userId === userId)?.outcome;
    return { count: games.length, last };
  },
);

const listeners = new Set<(game: PlayedGame) => void>();

/** Also holds games that were called off; their standings say so. */
export function addFinishedGame(game: PlayedGame): void {
  addPastGame(game);
  for (const listener of listeners) {
    listener(game);
  }
}

/** A game of earlier days, of which nobody needs to hear any more. */
export function addPastGame(game: PlayedGame): void {
  played.set(game.userId, [...gamesOf(game.userId), game]);
}

/** The player's games in the order in which they ended. */
export function gamesOf(userId: number): readonly PlayedGame[] {
  return played.get(userId) ?? [];
}

/** Hears of every player's game at its end, when fee and prize are booked. */
export function onGamePlayed(listener: (game: PlayedGame) => void): void {
  listeners.add(listener);
}
