import type { Move, Pawn, Player } from './rules';
import type { Standing } from './types';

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
  /** The game goes on without this player, whose place is settled. */
  dismissed(player: Player): void;
  /** The last one in a league game may keep the score or look for a new game. */
  offer(player: Player): void;
  over(reason: string, standings: Standing[]): void;
}
