import { normalize } from '@platform/core/screen';
import { type Point, routes } from './geometry';

/** Durations in milliseconds. */
export const ANIMATION_TIMINGS = {
  /** One cell of a pawn's move. */
  PAWN_MOVEMENT: 200,
  /** The way of a killed pawn back to its start. */
  PAWN_KILLED: 300,
  /** From the start of the roll until the result is shown. */
  DICE_ROLL: 500,
} as const;

/** Milliseconds from the opening of the result screen until it closes the table's connection. */
export const SOCKET_CLOSE_END_GAME = 10_000;

const MAX_ROLL = 6;

export interface Keyframes {
  inputRange: number[];
  outputRange: number[];
}

/** Animation of a pawn and its trail along a path. The input is the number of cells passed. */
export type HopKeyframes = Record<'x' | 'y' | 'trailOpacity' | 'trailX' | 'trailY', Keyframes>;

/** Keyframes of a hop to the next cell: share of the way, height, opacity of the trail. */
const HOP = [
  { part: 0.25, lift: 6, trail: 1 },
  { part: 0.5, lift: 8, trail: 0.8 },
  { part: 0.75, lift: 6, trail: 0.7 },
  { part: 1, lift: 0, trail: 0.5 },
];

export function routeKey(from: number, to: number): string {
  return `${from}_${to}`;
}

/** The drawn cells of every possible move, both ends included, by `routeKey`. */
export const pawnPathMap: Readonly<Record<string, readonly number[]>> = Object.fromEntries(
  routes.flatMap((route) =>
    route.flatMap((from, start) =>
      route
        .slice(start + 1, start + 1 + MAX_ROLL)
        .map((to, steps) => [routeKey(from, to), route.slice(start, start + steps + 2)] as const),
    ),
  ),
);

function getFactorValue(a: number, b: number, f: number): number {
  return a + (b - a) * f;
}

interface Frame {
  progress: number;
  at: Point;
  trailOpacity: number;
  trailAt: Point;
}

function keyframes(frames: Frame[]): HopKeyframes {
  const inputRange = frames.map(({ progress }) => progress);
  const channel = (value: (frame: Frame) => number) => ({
    inputRange,
    outputRange: frames.map(value),
  });
  return {
    x: channel(({ at }) => at.x),
    y: channel(({ at }) => at.y),
    trailOpacity: channel(({ trailOpacity }) => trailOpacity),
    trailX: channel(({ trailAt }) => trailAt.x),
    trailY: channel(({ trailAt }) => trailAt.y),
  };
}

/** Top left corner of a drawn cell (1 to 76). */
export function cellCorner(positions: readonly Point[], cell: number): Point {
  return positions[cell - 1] ?? { x: 0, y: 0 };
}

/** Keyframes of a straight move without a trail, as for a killed pawn. */
export function interpolateXYForPawnKilled(
  from: number,
  to: number,
  positions: readonly Point[],
): HopKeyframes {
  const start = cellCorner(positions, from);
  const rest = { trailOpacity: 0, trailAt: start };
  return keyframes([
    { progress: 0, at: start, ...rest },
    { progress: 1, at: cellCorner(positions, to), ...rest },
  ]);
}

/** Keyframes of a move with one hop per cell, and a fading trail on the cell just left. */
export function interpolateXYForPawnMovement(
  positions: readonly Point[],
  path: readonly number[],
): HopKeyframes {
  const first = path[0];
  if (first === undefined) {
    return keyframes([]);
  }
  if (first === path.at(-1)) {
    return interpolateXYForPawnKilled(first, first, positions);
  }
  const corners = path.map((cell) => cellCorner(positions, cell));
  const start = cellCorner(positions, first);
  const frames: Frame[] = [{ progress: 0, at: start, trailOpacity: 0, trailAt: start }];
  corners.slice(1).forEach((to, step) => {
    const from = corners[step] ?? to;
    for (const { part, lift, trail } of HOP) {
      frames.push({
        progress: step + part,
        at: {
          x: getFactorValue(from.x, to.x, part),
          y: getFactorValue(from.y, to.y, part) - normalize(lift),
        },
        trailOpacity: trail,
        trailAt: from,
      });
    }
  });
  return keyframes(frames);
}

/** Keyframes of every possible move on a board whose cells have these corners, by `routeKey`. */
export function interpolateXYNew(positions: readonly Point[]): Record<string, HopKeyframes> {
  return Object.fromEntries(
    Object.entries(pawnPathMap).map(([key, path]) => [
      key,
      interpolateXYForPawnMovement(positions, path),
    ]),
  );
}
