import type { Move, Pawn, Player } from './rules';
import type { Standing } from './types';

/** Events of a match. They are called in the order in which the players have to be notified. */
export interface Listener {
  starting(delay: number): void;
  /** The variables of the whole game have changed: flags of the turn, clock, final turns. */
  variables(): void;
  turn(): void;
  rolled(): void;
  moved(pawn: Pawn, move: Move): void;
  extraTurn(): void;
  /** The number of a player's missed or completed turns has changed. */
  player(player: Player): void;
  /** Other pawns than before can be picked. */
  pawns(): void;
  left(player: Player): void;
  /** The player is out with a final rank, and the others play on. */
  eliminated(player: Player): void;
  /**
   * The opponent has left a league game. This player can keep the score or search for a new game.
   */
  offer(player: Player): void;
  over(reason: string, standings: Standing[]): void;
}
