import { type Key, keys, linear, type Track } from '../lottie';
import type { Point } from './moving';

/**
 * The part of the table that a throw is drawn over, in units of a board 356 wide: from above the
 * upper pictures to below the lower ones.
 */
export const SCENE = { width: 356, height: 530 };

/** Places as they are read: top left, top right, bottom left, bottom right. */
export type Place = 1 | 2 | 3 | 4;
export const PLACES: readonly Place[] = [1, 2, 3, 4];

/** Middles of the players' pictures. */
export const PICTURES: Readonly<Record<Place, Point>> = {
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
  /** How far the way bends upwards. */
  lift?: number;
  /** Where the thing comes from at its end, as seen from there. */
  approach?: Point;
}

const STEPS = 9;
const between = (a: number, b: number, part: number) => a + (b - a) * part;

/** The way of a throw: places, and the direction of movement in degrees, at even steps. */
export function wayOf({ from, to, start, end, lift = 46, approach }: Flight) {
  // Straight up or down, it swings out to the side, or it would hide behind itself.
  const aside = Math.abs(from[0] - to[0]) < 60 ? (from[0] < 178 ? 34 : -34) : 0;
  // Never above the scene.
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

export type Way = ReturnType<typeof wayOf>;

export const along = (way: Way): Track =>
  keys(...way.map(({ frame, place }): Key => [frame, place, linear]));

/** Keeps a thing pointed where it flies; `own` is its direction in the drawing. */
export function pointed(way: Way, own: number): Track {
  let last = way[0]?.direction ?? 0;
  return keys(
    ...way.map(({ frame, direction }): Key => {
      // The short way round.
      last += ((((direction - last) % 360) + 540) % 360) - 180;
      return [frame, last - own, linear];
    }),
  );
}
