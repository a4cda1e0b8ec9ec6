export interface Point {
  x: number;
  y: number;
}

/**
 * Column and row of the cells 1 to 76 on the 15 by 15 grid: first the shared track, clockwise from
 * the start cell of the bottom arm, then the home stretches of the bottom, left, top and right arm,
 * then the four home cells.
 */
const CELLS = `
  6,13 6,12 6,11 6,10 6,9  5,8 4,8 3,8 2,8 1,8 0,8  0,7
  0,6 1,6 2,6 3,6 4,6 5,6  6,5 6,4 6,3 6,2 6,1 6,0  7,0
  8,0 8,1 8,2 8,3 8,4 8,5  9,6 10,6 11,6 12,6 13,6 14,6  14,7
  14,8 13,8 12,8 11,8 10,8 9,8  8,9 8,10 8,11 8,12 8,13 8,14  7,14  6,14
  7,13 7,12 7,11 7,10 7,9
  1,7 2,7 3,7 4,7 5,7
  7,1 7,2 7,3 7,4 7,5
  13,7 12,7 11,7 10,7 9,7
  7,8 6,7 7,6 8,7`;

/** Column and row of each cell. The index is the cell id - 1. */
export const pathCoordinates: readonly Point[] = CELLS.trim()
  .split(/\s+/)
  .map((cell) => {
    const [x = 0, y = 0] = cell.split(',').map(Number);
    return { x, y };
  });

export const CELL_COUNT = pathCoordinates.length;
const TRACK_LENGTH = 52;

const coloredSafeZones: readonly number[] = [1, 14, 27, 40];
const extraSafeZones: readonly number[] = [9, 22, 35, 48];

/** Cells on which pawns are safe. The ids apply to the server's cells and to the drawn ones. */
export const safeZonePoints = {
  coloredSafeZones,
  extraSafeZones,
  safeZones: [...coloredSafeZones, ...extraSafeZones] as readonly number[],
};

export const homePoints: readonly number[] = [73, 74, 75, 76];

function span(from: number, to: number): number[] {
  return Array.from({ length: to - from + 1 }, (_, step) => from + step);
}

/** The four ways from start to home, in the order GREEN, YELLOW, BLUE, RED. */
export const routes: readonly (readonly number[])[] = [
  [...span(1, 51), ...span(53, 57), 73],
  [...span(14, 52), ...span(1, 12), ...span(58, 62), 74],
  [...span(27, 52), ...span(1, 25), ...span(63, 67), 75],
  [...span(40, 52), ...span(1, 38), ...span(68, 72), 76],
];

/**
 * Converts a cell id of the server to the id of the drawn cell. The board is rotated for each
 * player, so that the home player's own start cell, home stretch and home cell are always 1, 53 to
 * 57 and 73.
 */
export function pawnIdConversonAccordingToUser(homeColour: number, serverCellId: number): number {
  if (!serverCellId) {
    return 0;
  }
  const quarterTurns = 5 - homeColour;
  if (serverCellId <= TRACK_LENGTH) {
    return (serverCellId + 13 * quarterTurns) % TRACK_LENGTH || TRACK_LENGTH;
  }
  if (serverCellId <= 72) {
    return 52 + ((serverCellId - 52 + 5 * quarterTurns) % 20 || 20);
  }
  return 72 + ((serverCellId - 72 + quarterTurns) % 4 || 4);
}

/** Top left corner of every cell, relative to that of the grid. */
export function absolutePositions(cellWidth: number): Point[] {
  return pathCoordinates.map(({ x, y }) => ({ x: x * cellWidth, y: y * cellWidth }));
}
