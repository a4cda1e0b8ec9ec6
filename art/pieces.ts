/*
 * Draws pawns, dice and hearts as SVG strings for callers to place in a drawing of their own. Each
 * piece is a stack of shapes in which later markup covers earlier markup. Both dice start from
 * `dieBody`, while pawns and hearts take their colours from `players`.
 */
import { fourMarks, HEART, mark } from './marks';
import { ivory, type PlayerColor, players } from './palette';
import { circle, clipped, ellipse, faded, group, path, rect, stroke } from './svg';

const BELL =
  'M18.2 18.4C13.7 22 10.2 30 9.4 37.8C8.9 42.8 15 45 24 45s15.1-2.2 14.6-7.2C37.8 30 34.3 22 29.8 18.4z';
const OUTLINE = 2.4;
/**
 * A stroke lies half inside its path. Of these 4.6 units, 2.3 reach outwards and the dark outline
 * covers 1.2 of them, so an ivory rim of 1.1 stays visible.
 */
const EDGE = OUTLINE + 2 * 1.1;

/**
 * A pawn, 48 × 48. Leave the shadow out for pawns that lie or fly, and where the drawing has its
 * own.
 */
export function pawn(color: PlayerColor, { shadow = true } = {}): string {
  const { pawn: base, shade, outline, mark: name, markColor } = players[color];
  const head = (fill: string, more = {}) => circle(24, 11.4, 8.1, fill, more);
  const edge = { stroke: ivory, 'stroke-width': EDGE, 'stroke-linejoin': 'round' };
  const dark = { stroke: outline, 'stroke-width': OUTLINE, 'stroke-linejoin': 'round' };
  // Both ivory edges come before the coloured parts. Painted later, the head's edge would cut
  // across the top of the bell.
  return [
    shadow ? ellipse(24, 43.6, 17.4, 2.9, '#0B0418', { opacity: 0.28 }) : '',
    path(BELL, ivory, edge),
    head(ivory, edge),
    clipped(
      path(BELL, base),
      path(BELL, base),
      path('M29.6 17C34.6 24 36.6 37 25.6 46H42V17z', shade),
    ),
    path(BELL, 'none', dark),
    mark(name, markColor, 23.8, 32, 17.6),
    clipped(head(base), head(base), path('M30.6 6.6C31.4 13 27 18 20.2 18L24 24L36 16V4z', shade)),
    head('none', dark),
    group('rotate(-32 20.7 8.3)', ellipse(20.7, 8.3, 2.5, 1.8, '#FFFFFF', { opacity: 0.9 })),
  ].join('');
}

/** Disc that rotates behind a pawn that the player can move, 48 × 48. */
export const movableRing = () => {
  const tick = 'M16.2 6.6A19 19 0 0 0 8.1 13.6';
  return (
    circle(24, 24, 23, '#6A14F0') +
    [0, 120, 240].map((turn) => group(`rotate(${turn} 24 24)`, stroke(tick, '#FFFFFF', 4))).join('')
  );
};

const PIPS: readonly (readonly (readonly [number, number])[])[] = [
  [[0, 0]],
  [
    [-1, -1],
    [1, 1],
  ],
  [
    [-1, -1],
    [0, 0],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [0, 0],
    [-1, 1],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [-1, 0],
    [1, 0],
    [-1, 1],
    [1, 1],
  ],
];

/** A die without dots, 64 × 64. */
export const dieBody = () => rect(4, 7, 56, 54, 14, '#B9A27C') + rect(4, 3, 56, 54, 14, '#FFF9EC');

/**
 * Turns the grid steps in `PIPS` into dots around (32, 30), the middle of the upper face. The
 * first dot of a six lands at (18.5, 15).
 */
export function die(face: 1 | 2 | 3 | 4 | 5 | 6): string {
  const across = 13.5;
  // Three rows need more room: 15 apart with radius 5.6 leaves gaps of 3.8, where 13.5 with radius
  // 6 would leave 1.5.
  const down = face === 6 ? 15 : 13.5;
  const pips = (PIPS[face - 1] ?? []).map(([x, y]) =>
    face === 1
      ? circle(32, 30, 8.5, players.red.yard)
      : circle(32 + x * across, 30 + y * down, face === 6 ? 5.6 : 6, '#2A1546'),
  );
  return dieBody() + pips.join('');
}

export const restingDie = () => dieBody() + fourMarks(32, 30, 12.2, 23.5);

/** A heart, 24 × 24, which stands for one of the player's lives. */
export const heart = (color: PlayerColor) => {
  const { pawn: base, shade } = players[color];
  return (
    clipped(
      path(HEART, base),
      path(HEART, base),
      path('M17.6 3C20 9 17.5 15.5 11 22H24V3z', shade),
    ) + group('rotate(-38 7.2 7.6)', ellipse(7.2, 7.6, 2.2, 1.4, '#FFFFFF', { opacity: 0.85 }))
  );
};

/**
 * The group's opacity multiplies that of the fill, so the inside ends up at about 0.05 and the rim
 * at 0.42.
 */
export const lostHeart = () =>
  faded(
    0.42,
    path(HEART, '#FFFFFF', { 'fill-opacity': 0.12, stroke: '#FFFFFF', 'stroke-width': 2 }),
  );
