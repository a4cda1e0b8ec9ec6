import { pathCoordinates } from '@app/store/table/geometry';

/**
 * The server's coordinates of the 15 columns, with their index. They apply to the rows too. The
 * origin is the middle of the board, and y points up. The columns next to the middle have two
 * coordinates. If two columns are equally near, the first one counts.
 */
const CENTRES = [
  [-6.42, 0],
  [-5.5, 1],
  [-4.57, 2],
  [-3.65, 3],
  [-2.73, 4],
  [-1.81, 5],
  [-0.92, 6],
  [-0.95, 6],
  [0, 7],
  [0.95, 8],
  [0.92, 8],
  [1.81, 9],
  [2.73, 10],
  [3.65, 11],
  [4.57, 12],
  [5.5, 13],
  [6.42, 14],
] as const;

const CELL_AT = new Map(pathCoordinates.map(({ x, y }, index) => [`${x}:${y}`, index + 1]));

function columnOf(coordinate: number): number {
  let nearest: readonly [number, number] = CENTRES[0];
  for (const centre of CENTRES) {
    if (Math.abs(coordinate - centre[0]) < Math.abs(coordinate - nearest[0])) {
      nearest = centre;
    }
  }
  return nearest[1];
}

/** Returns the id of the cell at these server coordinates, or undefined if there is none. */
export function getNormalizeId(x: number, y: number): number | undefined {
  return CELL_AT.get(`${columnOf(x)}:${14 - columnOf(y)}`);
}
