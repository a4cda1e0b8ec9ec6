/*
 * Holds what the faces share: a colour, a pivot, the structure of a face, and helpers that turn a
 * start frame into keyframes. The last keyframe of a helper has to fit within the `frames` of the
 * face that uses it.
 */
import { easeIn, easeOut, fill, type Key, keys, line, linear, path } from '../lottie';
import { type Motion, moving, type Step } from './moving';

export const INK = '#2A1730';
export const FOOT = [48, 86] as const;

export interface Face {
  frames: number;
  head?: Motion;
  shapes: object[];
}

const DROP = 'M12 2.2c2.9 4.3 7 7.1 7 11.7a7 7 0 0 1-14 0c0-4.6 4.1-7.4 7-11.7z';

/** A tear that jumps away from (x, y) and falls, starting at frame `from`. */
export function drop(x: number, y: number, from: number, reach: number): object {
  // The path is centred on (12, 12), so 12 is subtracted from the target. `drop(24, 88, 44, -20)`
  // moves from (12, 76) through (0, 68) at frame 52 to (-8, 86) at frame 64, where it has faded
  // out.
  return moving([path(DROP), line('#04264F', 3.4), fill('#3E9DF7')], {
    pivot: [12, 12],
    move: [
      [from, x - 12, y - 12, easeOut],
      [from + 8, x - 12 + reach * 0.6, y - 20, easeIn],
      [from + 20, x - 12 + reach, y - 2],
    ],
    scale: keys([from, 30, easeOut], [from + 8, 46, easeIn], [from + 20, 34]),
    opacity: keys(
      [from, 0, linear],
      [from + 2, 100, linear],
      [from + 15, 100, linear],
      [from + 20, 0],
    ),
  });
}

/** Keyframes that alternate between `-reach` and `reach` every few frames, and end at 0. */
export function swingKeyframes(reach: number, every: number, from: number, times: number): Key[] {
  // With reach 5, every 9, from 31 and times 4, the values are -5, 5, -5, 5 at frames 40, 49, 58
  // and 67, and the closing 0 follows at 76.
  const swings = Array.from(
    { length: times },
    (_, index): Key => [from + (index + 1) * every, index % 2 ? reach : -reach],
  );
  return [[from, 0], ...swings, [from + (times + 1) * every, 0]];
}

export const shaking = (reach: number, every: number, from: number, times: number) =>
  swingKeyframes(reach, every, from, times).map(([frame, x]): Step => [frame, Number(x), 0]);
