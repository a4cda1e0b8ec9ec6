/*
 * Composes the tall pictures that explain rules of the game, and a small tile that advertises
 * them. `story` puts a scene and its words over `raysBackground`; the scenes come from `sixes`,
 * `home` and `capture`. Each scene is drawn around its own origin and moved to (180, 254), the
 * point from which the light and the rays spread, so a new centre has to be changed in the scenes
 * and in `story` together.
 */
import { SMALL_CROWN } from '../marks';
import { gold, lilac, players, violet, white } from '../palette';
import { die } from '../pieces';
import {
  circle,
  clipped,
  type Drawing,
  drawing,
  group,
  lettering,
  linear,
  path,
  placed,
  radial,
  rect,
} from '../svg';
import { star } from '../treasure';

import { shadow, standing } from './offers';

/** Background of a story, 360 × 640: light and rays around (x, y). */
function raysBackground(x: number, y: number): string {
  // The gradient takes its centre as fractions of the picture, unlike the rays, which use units:
  // (180, 254) becomes (0.5, 0.397).
  const light = radial(
    [
      [0, '#5B34A6'],
      [0.6, '#3A1E78'],
      [1, '#170C29'],
    ],
    { x: x / 360, y: y / 640, r: 0.62 },
  );
  const rays = Array.from({ length: 16 }, (_, index) => {
    // The circle is cut into 16 steps of 22.5°, and each ray fills the first half of its step. Ray
    // 0 spans 0° to 11.25°, then follows an equal gap before ray 1 at 22.5°.
    const [from, to] = [index, index + 0.5].map((step) => (step / 16) * 2 * Math.PI);
    // A length of 600 takes the rays past the farthest corner, about 426 from (180, 254), so their
    // outer ends stay out of sight.
    const end = (angle = 0) => `${x + 600 * Math.cos(angle)} ${y + 600 * Math.sin(angle)}`;
    return path(`M${x} ${y}L${end(from)}L${end(to)}z`, '#1D0B40', { 'fill-opacity': 0.35 });
  });
  const night = linear([
    [0, '#170C29', 0],
    [1, '#170C29'],
  ]);
  // Painted from back to front. The fade darkens the rays from y = 420 down to 580, where the
  // words stand; the solid part begins at 579, one unit early, so that no seam shows between them.
  return (
    light.definition +
    night.definition +
    rect(0, 0, 360, 640, 0, light.fill) +
    rays.join('') +
    rect(0, 420, 360, 160, 0, night.fill) +
    rect(0, 579, 360, 61, 0, '#170C29')
  );
}

function story(title: string, text: readonly string[], scene: string): Drawing {
  const line = (words: string, y: number, size: number, weight: number, fill: string) =>
    lettering(words, { x: 180, y, size, weight, fill });
  // Title and text follow the scene, so they stay readable if it reaches down to them. Text lines
  // are 24 apart: two lines sit at y = 506 and 530. Lines are not wrapped, so each entry of `text`
  // must fit the width.
  return {
    ...drawing(
      360,
      640,
      raysBackground(180, 254),
      star(gold.base, 48, 136, 24),
      star('#FFE9A3', 318, 122, 18),
      star('#FFE9A3', 34, 372, 14),
      star(gold.base, 330, 378, 22),
      scene,
      line(title, 469, 30, 700, white),
      ...text.map((words, index) => line(words, 506 + index * 24, 16, 400, '#DCD3EA')),
    ),
    scale: 3,
    lossy: true,
  };
}

/** The centre of the board with a pawn on each side. */
function home(): string {
  // Each row holds a colour, its triangle pointing at the centre, and the place of its pawn. `as
  // const` keeps the colours as exact names, which `players[color]` and `standing` need.
  const sides = [
    ['blue', 'M-84 -96H84L0 -10z', 0, -74],
    ['red', 'M96 -84V84L10 0z', 71, 0],
    ['green', 'M84 96H-84L0 10z', 0, 76],
    ['yellow', 'M-96 84V-84L-10 0z', -70, 0],
  ] as const;
  const board = rect(-105, -105, 210, 210, 14, '#24143C');
  // The triangles stop short of each other, so the dark `board` shows between them as lines. The
  // two discs then cover their tips, and the pawns come last to stand on top.
  return group(
    'translate(180 254)',
    rect(-114, -100, 228, 228, 26, '#0B0418'),
    rect(-114, -114, 228, 228, 26, '#24143C'),
    clipped(
      rect(-105, -105, 210, 210, 16, white),
      board,
      ...sides.map(([color, shape]) => path(shape, players[color].tile)),
    ),
    circle(0, 0, 40, '#24143C'),
    circle(0, 0, 34, gold.base),
    path(SMALL_CROWN, gold.dark, { transform: 'translate(-20 -21) scale(1.7)' }),
    ...sides.map(([color, , x, y]) => standing(color, x, y, 72)),
  );
}

/** One pawn captures another one. */
const capture = (): string =>
  group(
    'translate(180 254)',
    ...[-1, 0, 1].map(
      (position) =>
        rect(position * 76 - 36, -28, 72, 76, 12, '#B7A2D6') +
        rect(position * 76 - 36, -34, 72, 76, 12, '#FFF9EC'),
    ),
    shadow(0, 30, 32),
    standing('red', 0, -16, 104),
    group('rotate(58 84 -70)', standing('blue', 84, -70, 76)),
    star(gold.base, 52, -66, 26),
    shadow(-76, 30, 20),
  );

/**
 * Each die turns about the point where it is placed, so the angle can change without shifting it.
 * The smaller die comes second and overlaps the larger one.
 */
const sixes = (): string =>
  group(
    'translate(180 254)',
    shadow(0, 92, 96),
    group('rotate(-12 -44 18)', placed(die(6), 64, -44, 18, 128)),
    group('rotate(10 62 -28)', placed(die(6), 64, 62, -28, 104)),
    circle(-94, -70, 7, violet),
    circle(112, 60, 9, lilac.base),
  );

/**
 * The tile reuses the background and the board at reduced size. Its rays start at 180 × 0.5 - 30 =
 * 60 and 200 × 0.5 - 20 = 80, the middle of 120 × 160. The board's centre lands near (60, 119), in
 * the lower part, because 254 × 0.38 + 22 is about 118.5.
 */
export const storyPictures: Readonly<Record<string, Drawing>> = {
  story1: story(
    'Roll a six, go again',
    ['A six lets you roll once more.', 'Use it well!'],
    sixes(),
  ),
  story2: story('Bring all four home', ['A pawn that gets home', 'wins you another turn.'], home()),
  story3: story(
    'Throw others out',
    ['Land where another pawn stands:', 'it starts all over, you roll again.'],
    capture(),
  ),
  tile: {
    ...drawing(
      120,
      160,
      group('translate(-30 -20) scale(0.5)', raysBackground(180, 200)),
      group('translate(-8 22) scale(0.38)', home()),
    ),
    scale: 3,
  },
};
