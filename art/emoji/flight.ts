import { type Key, keys, linear, type Track } from '../lottie';
import type { Point } from './moving';

/**
 * Size of the animations of thrown emojis. They cover the board, which is 356 wide, and the profile
 * images above and below it.
 */
export const SCENE = { width: 356, height: 530 };

/** Corner of the table: 1 top left, 2 top right, 3 bottom left, 4 bottom right. */
export type Corner = 1 | 2 | 3 | 4;
export const CORNERS: readonly Corner[] = [1, 2, 3, 4];

/** Centres of the players' profile images. */
export const IMAGE_CENTRES: Readonly<Record<Corner, Point>> = {
  1: [71.2, 69],
  2: [284.8, 69],
  3: [71.2, 435],
  4: [284.8, 435],
};

interface Flight {
  from: Point;
  to: Point;
  start: number;
  end: number;
  /** Height of the curve above the straight line. */
  lift?: number;
  /** Direction from which the emoji arrives, as a point relative to `to`. */
  approach?: Point;
}

const STEPS = 9;
const between = (a: number, b: number, part: number) => a + (b - a) * part;

/** Returns the curve of a throw as positions at equal steps, with the direction in degrees. */
export function flightPathOf({ from, to, start, end, lift = 46, approach }: Flight) {
  // Vertical throws curve to one side. Otherwise the emoji would cover its own trail.
  const aside = Math.abs(from[0] - to[0]) < 60 ? (from[0] < 178 ? 34 : -34) : 0;
  // Stays below the upper edge of the animation.
  const lifted = (part: number) => Math.max(10, between(from[1], to[1], part) - lift);
  const first: Point = [between(from[0], to[0], 0.3) + aside, lifted(0.3)];
  const second: Point = approach
    ? [to[0] + approach[0], to[1] + approach[1]]
    : [between(from[0], to[0], 0.75) + aside, lifted(0.75)];
  const at = (part: number, axis: 0 | 1) => {
    const rest = 1 - part;
    return (
      rest ** 3 * from[axis] +
      3 * rest ** 2 * part * first[axis] +
      3 * rest * part ** 2 * second[axis] +
      part ** 3 * to[axis]
    );
  };
  return Array.from({ length: STEPS + 1 }, (_, step) => {
    const part = step / STEPS;
    const ahead = Math.min(1, part + 0.02);
    const behind = ahead - 0.04;
    const angle = Math.atan2(at(ahead, 1) - at(behind, 1), at(ahead, 0) - at(behind, 0));
    return {
      frame: Math.round(between(start, end, part)),
      place: [at(part, 0), at(part, 1)] as const,
      direction: (angle * 180) / Math.PI,
    };
  });
}

export type FlightPath = ReturnType<typeof flightPathOf>;

export const along = (way: FlightPath): Track =>
  keys(...way.map(({ frame, place }): Key => [frame, place, linear]));

/** Rotates a thing in its direction of flight. `own` is its angle in the drawing, in degrees. */
export function pointed(way: FlightPath, own: number): Track {
  let last = way[0]?.direction ?? 0;
  return keys(
    ...way.map(({ frame, direction }): Key => {
      // Rotates by 180° at most.
      last += ((((direction - last) % 360) + 540) % 360) - 180;
      return [frame, last - own, linear];
    }),
  );
}
