import { CELL_COUNT } from './geometry';
import type { GameTableState, Pawn } from './types';

function checkCell(id: string, cell: number, lowest = 0): void {
  if (!Number.isInteger(cell) || cell < lowest || cell > CELL_COUNT) {
    throw new Error(`Pawn ${id} has the invalid cell ${cell}`);
  }
}

type Cells = GameTableState['CellToPawnMap'];

/** Returns the ids of the pawns on each cell. The index is the server's cell id. */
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

/** Returns the map after these moves. A moved pawn becomes the last one on its new cell. */
export function afterMoves(cells: Cells, moves: readonly Move[]): Cells {
  if (cells.length === 0) {
    throw new Error('Received a move before the board state');
  }
  const next = [...cells];
  for (const { id, from, to } of moves) {
    // 0 means that the position is unknown. The pawn would disappear from the board.
    checkCell(id, to, 1);
    next[from] = (next[from] ?? []).filter((other) => other !== id);
    next[to] = [...(next[to] ?? []), id];
  }
  return next;
}
