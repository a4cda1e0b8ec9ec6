import { CELL_COUNT } from './geometry';
import type { GameTableState, Pawn } from './types';

function checkCell(id: string, cell: number, lowest = 0): void {
  if (!Number.isInteger(cell) || cell < lowest || cell > CELL_COUNT) {
    throw new Error(`Pawn ${id} has no cell ${cell}`);
  }
}

type Cells = GameTableState['CellToPawnMap'];

/** The map for a whole new table. */
export function cellsOf(pawns: Record<string, Pawn>): Cells {
  const cells: string[][] = Array.from({ length: CELL_COUNT + 1 }, () => []);
  for (const [id, { positionId }] of Object.entries(pawns)) {
    checkCell(id, positionId);
    cells[positionId]?.push(id);
  }
  return cells;
}

export interface Move {
  id: string;
  from: number;
  to: number;
}

/** The map after these moves: each pawn is on top of the cell that it reaches. */
export function afterMoves(cells: Cells, moves: readonly Move[]): Cells {
  if (cells.length === 0) {
    throw new Error('Pawns move before there is a board');
  }
  const next = [...cells];
  for (const { id, from, to } of moves) {
    // A place that nobody could make out would take the pawn off the board.
    checkCell(id, to, 1);
    next[from] = (next[from] ?? []).filter((other) => other !== id);
    next[to] = [...(next[to] ?? []), id];
  }
  return next;
}
