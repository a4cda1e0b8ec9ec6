import type { Move, Pawn, Player } from './rules';
import type { Standing } from './types';

/** Milliseconds. */
export const TIMES = {
  /** Nobody is waited for any longer than this. */
  join: 20_000,
  countdown: 3000,
  turn: 10_000,
  /** Each player's stock of extra time for the whole game. */
  extra: 10_000,
  noMove: 2000,
  cell: 200,
  kill: 300,
  home: 1000,
  /** In a league, for the choice after the opponent has left. */
  offer: 10_000,
};

export interface Turn {
  id: number;
  player: Player;
  /** Whoever has the turn rolls, then picks a pawn; then all watch it move. */
  step: 'roll' | 'pick' | 'watch';
  /** 0 before the roll. */
  roll: number;
  movable: Pawn[];
  endsAt: number;
  extraTimeSince?: number;
}

/** What the players must hear of, in the order in which it happens. */
export interface Listener {
  starting(delay: number): void;
  /** The game's own variables have changed: flags of the turn, clock, final turns. */
  variables(): void;
  turn(): void;
  rolled(): void;
  moved(pawn: Pawn, move: Move): void;
  extraTurn(): void;
  /** Lives or turns of a player have changed. */
  player(player: Player): void;
  /** Which pawns can be picked has changed. */
  pawns(): void;
  left(player: Player): void;
  /** The last one in a league game may keep the score or look for a new game. */
  offer(player: Player): void;
  over(reason: string, standings: Standing[]): void;
}
