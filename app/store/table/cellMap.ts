import { gameTableGetterSetters } from './gameTableGetterSetters';
import { CELL_COUNT } from './geometry';
import type { Pawn } from './types';

function checkCell(id: string, cell: number, lowest = 0): void {
  if (!Number.isInteger(cell) || cell < lowest || cell > CELL_COUNT) {
    throw new Error(`Pawn ${id} has no cell ${cell}`);
  }
}

/** The map for a whole new table; the caller puts it in place. */
export function cellsOf(pawns: Record<string, Pawn>): string[][] {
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

/** Moves pawns on top of the cells they reach. One bad cell, and nothing moves. */
export function moveOnCells(moves: Move[]): void {
  const cells = gameTableGetterSetters.CellToPawnMap;
  if (cells.length === 0) {
    throw new Error('Pawns move before there is a board');
  }
  for (const { id, to } of moves) {
    // A place that nobody could make out would take the pawn off the board.
    checkCell(id, to, 1);
  }
  for (const { id, from, to } of moves) {
    cells[from] = (cells[from] ?? []).filter((other) => other !== id);
    cells[to]?.push(id);
  }
}
