import { type MarkName, players } from './palette';
import { path, placed } from './svg';

const disc = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

/** SVG paths of the four symbols that mark the players' colours, each 24 × 24. */
export const MARK_OUTLINES: Readonly<Record<MarkName, readonly string[]>> = {
  clover: [
    disc(12, 7.2, 5.3),
    disc(7.2, 15.3, 5.3),
    disc(16.8, 15.3, 5.3),
    'M12 7.2L7.2 15.3H16.8z',
  ],
  star: ['M12 2.4l2.9 6 6.6.9-4.8 4.6 1.2 6.6L12 17.3l-5.9 3.2 1.2-6.6L2.5 9.3l6.6-.9z'],
  drop: ['M12 2.2c2.9 4.3 7 7.1 7 11.7a7 7 0 0 1-14 0c0-4.6 4.1-7.4 7-11.7z'],
  diamond: ['M12 2.5l8.6 9.5L12 21.5 3.4 12z'],
};

/** Draws a mark `size` wide, with its centre at (x, y). */
export const mark = (name: MarkName, fill: string, x: number, y: number, size: number) =>
  placed(MARK_OUTLINES[name].map((outline) => path(outline, fill)).join(''), 24, x, y, size);

/** All four marks in a square around (x, y), in their own colours unless `color` is given. */
export const fourMarks = (x: number, y: number, reach: number, size: number, color?: string) =>
  mark('star', color ?? players.yellow.tile, x - reach, y - reach, size) +
  mark('drop', color ?? players.blue.pawn, x + reach, y - reach, size) +
  mark('clover', color ?? players.green.yard, x - reach, y + reach, size) +
  mark('diamond', color ?? players.red.yard, x + reach, y + reach, size);

export const SHIELD =
  'M12 2.5c2.6 1.9 5.2 2.8 8 3v6c0 4.9-3.2 8.3-8 10-4.8-1.7-8-5.1-8-10v-6c2.8-.2 5.4-1.1 8-3z';
export const HEART =
  'M12 20.8C6.5 17 2.6 13.4 2.6 8.9c0-3 2.3-5.2 5-5.2 1.8 0 3.4.9 4.4 2.4 1-1.5 2.6-2.4 4.4-2.4 2.7 0 5 2.2 5 5.2 0 4.5-3.9 8.1-9.4 11.9z';
export const SMALL_CROWN = 'M3 7.5l4.6 3.8L12 4.5l4.4 6.8L21 7.5l-1.7 10H4.7zM4.8 19h14.4v2H4.8z';
