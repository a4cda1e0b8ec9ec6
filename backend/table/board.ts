/**
 * The board's 76 cells. 1 to 52 are the track that all colours share. Then each colour has five
 * cells on its way home (53 to 72), and a home cell (73 to 76).
 */

/** Colours in clockwise order of their seats. */
export const COLOURS = ['green', 'yellow', 'blue', 'red'] as const;
export type Colour = (typeof COLOURS)[number];

const TRACK_LENGTH = 52;
const HOME_PATH_LENGTH = 5;
const START_DISTANCE = 13;

/** Steps from a pawn's start cell to its home cell. */
export const STEPS_HOME = 56;

function routeOf(seat: number): number[] {
  const start = 1 + START_DISTANCE * seat;
  const outerCells = Array.from(
    { length: TRACK_LENGTH - 1 },
    (_, step) => ((start - 1 + step) % TRACK_LENGTH) + 1,
  );
  const homePath = Array.from(
    { length: HOME_PATH_LENGTH },
    (_, step) => TRACK_LENGTH + HOME_PATH_LENGTH * seat + step + 1,
  );
  return [...outerCells, ...homePath, TRACK_LENGTH + 4 * HOME_PATH_LENGTH + seat + 1];
}

const ROUTES = Object.fromEntries(COLOURS.map((colour, seat) => [colour, routeOf(seat)])) as Record<
  Colour,
  number[]
>;

/** Returns the cell that a pawn has reached after this number of steps. */
export function cellAt(colour: Colour, steps: number): number {
  const cell = ROUTES[colour][steps];
  if (!cell) {
    throw new Error(`No cell ${steps} steps from the start of ${colour}`);
  }
  return cell;
}

const SAFE = new Set([1, 14, 27, 40, 9, 22, 35, 48]);

/** Returns whether pawns on this cell can't be captured. */
export function isSafe(cell: number): boolean {
  return SAFE.has(cell) || cell > TRACK_LENGTH;
}
