/** Colours in the order of their seats, clockwise. */
export const COLOURS = ['green', 'yellow', 'blue', 'red'] as const;
export type Colour = (typeof COLOURS)[number];

const TRACK = 52;
const STRETCH = 5;
const QUARTER = 13;

/** Steps from the start cell to the home cell. */
export const STEPS_HOME = 56;

function routeOf(seat: number): number[] {
  const start = 1 + QUARTER * seat;
  const track = Array.from({ length: TRACK - 1 }, (_, step) => ((start - 1 + step) % TRACK) + 1);
  const stretch = Array.from({ length: STRETCH }, (_, step) => TRACK + STRETCH * seat + step + 1);
  return [...track, ...stretch, TRACK + 4 * STRETCH + seat + 1];
}

const ROUTES = Object.fromEntries(COLOURS.map((colour, seat) => [colour, routeOf(seat)])) as Record<
  Colour,
  number[]
>;

/** The cell, 1 to 76, that a pawn has reached after so many steps. */
export function cellAt(colour: Colour, steps: number): number {
  const cell = ROUTES[colour][steps];
  if (!cell) {
    throw new Error(`A ${colour} pawn cannot stand ${steps} steps from its start`);
  }
  return cell;
}

const SAFE = new Set([1, 14, 27, 40, 9, 22, 35, 48]);

/** No pawn is killed here. */
export function isSafe(cell: number): boolean {
  return SAFE.has(cell) || cell > TRACK;
}
