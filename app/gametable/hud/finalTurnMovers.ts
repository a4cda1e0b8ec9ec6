import type { GameTableState } from '@app/store/table/types';
import { finalTurnMoversOf, moveNumberSuffix, seatingOf } from '../player/seating';

/**
 * Names the players who still have a final turn: "all movers", "2nd mover" or "1st, & 3rd movers".
 */
export function finalTurnMoversText(table: GameTableState): string {
  const movers = finalTurnMoversOf(table).map((number) => moveNumberSuffix[number]);
  const last = movers.pop();
  if (last === undefined || movers.length + 1 === seatingOf(table).length) {
    return 'all movers';
  }
  if (movers.length === 0) {
    return `${last} mover`;
  }
  return `${movers.map((mover) => `${mover}, `).join('')}& ${last} movers`;
}
