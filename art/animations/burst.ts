import { ellipse, fill, group, keys, line, linear, morph, path, star, trimPath } from '../lottie';
import { documentOf, type Layer, type Picture } from '../lottieDocument';
import { ellipse as oval, radial } from '../svg';
import { imageLayer, renderSoftImage } from './parts';

type Point = readonly [number, number];

const FORMAT = { version: '5.9.0', rate: 29.867 };
const GOLD = '#FFBA0C';
const WHITE = '#FFFFFF';
const BURST = { width: 320, height: 291 };

/** Light over a whole burst. It fades out before the edges of its image, so none is visible. */
function glow(): Promise<Picture> {
  const light = radial([
    [0, '#E2CBFF', 0.5],
    [0.5, '#A97BFF', 0.24],
    [1, '#8E5BE8', 0],
  ]);
  return renderSoftImage(
    'image_0',
    light.definition + oval(167, 81.5, 80, 80, light.fill),
    334,
    163,
    334,
  );
}

const THROWN = { name: 'S', to: 279 };

/** A curved line that grows outwards from (x, y). */
const streak = (color: string, [x, y]: Point, [farX, farY]: Point, [inX, inY]: Point): Layer => ({
  ...THROWN,
  shapes: [
    group([
      path(`M${x} ${y}C${x} ${y} ${farX + inX} ${farY + inY} ${farX} ${farY}`),
      line(color, 7),
    ]),
    trimPath(0, keys([10, 0, [0.484, 0, 0.167, 1]], [36, 100])),
  ],
});

/** Curved flight of a confetti particle. `bend` is the direction in which it starts. */
type Flight = readonly [from: Point, to: Point, bend: Point];

const dot = (...[from, to, bend]: Flight): Layer => ({
  ...THROWN,
  at: keys([12, from, [0.451, 0, 0.005, 1], bend], [36, to]),
  scale: keys([15, 0, [0.566, 0, 0.149, 1]], [32, 94.752]),
  shapes: [group([ellipse(0, 0, 5.705), fill(GOLD)], { scale: 120.007 })],
});

const ring = (...[from, to, bend]: Flight): Layer => ({
  ...THROWN,
  at: keys([11, from, [0.333, 0, 0.036, 1], bend], [34, to]),
  scale: keys([9, 0, [0.566, 0, 0.149, 1]], [30, 94.752]),
  shapes: [group([ellipse(0, 0, 19.055), line(GOLD, 7)])],
});

const spinning = (
  stop: readonly [frame: number, angle: number],
  inX: number,
  flight: Flight,
): Layer => {
  const [from, to, bend] = flight;
  return {
    ...THROWN,
    at: keys([5, from, [0.578, 0, 0.188, 1], bend], [39, to]),
    turn: keys([6, -284, [0.54, 0, inX, 1]], stop),
    scale: keys([9, 0, [0.566, 0, 0, 1]], [38, 94.752]),
    // Off-centre, so that the star wobbles while it rotates.
    shapes: [group([star(5, 17.079, 8.54, 133.51), line(GOLD, 6)], { at: [0.961, 0.69] })],
  };
};

/** Lines, dots, rings and stars that fly out of the centre to the upper left and stay there. */
const burst = (light: Picture): Layer[] => [
  imageLayer(light, {
    name: 'L',
    from: 10,
    to: 289,
    start: 10,
    at: [197.933, 121.418],
    scale: 149.475,
    blend: 'hardLight',
    opacity: keys(
      [22, 0, [0.333, 0, 0.667, 1]],
      [46, 100],
      [65, 100, [0.167, 0, 0.833, 1]],
      [78, 0],
    ),
  }),
  streak(WHITE, [110.103, 137.627], [25.393, 119.86], [53.607, -16.36]),
  streak(WHITE, [127.603, 107.127], [95.393, 21.36], [-5.993, 44.195]),
  dot([132.04, 172.353], [73.478, 142.978], [-35.54, -34.353]),
  dot([157.54, 124.353], [122.54, 69.353], [-34.04, -39.353]),
  ring([116.527, 190.777], [65.027, 207.277], [-43.527, -5.777]),
  ring([127.027, 133.777], [74.527, 85.277], [-34.527, -38.777]),
  ring([150.027, 111.777], [128.027, 30.277], [-33.527, -48.777]),
  streak(GOLD, [89.5, 165], [41.25, 183.75], [16.75, -25.25]),
  streak(GOLD, [153.5, 76], [159.25, 29.25], [-15.5, 15.75]),
  spinning([46, 98], 0.082, [
    [169.164, 169.435],
    [45.664, 40.935],
    [-60.664, -69.435],
  ]),
  spinning([43, 46], 0.222, [
    [203.164, 129.435],
    [206.664, 32.435],
    [-41.164, -76.435],
  ]),
];

/**
 * Confetti for an upper left corner. Screens mirror it for the right one. Nothing changes after frame
 * 78.
 */
export async function cornerBurst() {
  const light = await glow();
  return documentOf({
    ...FORMAT,
    ...BURST,
    name: 'c',
    frames: 150,
    pictures: [light],
    layers: burst(light),
  });
}

/**
 * SVG path of a rectangle with round corners. It has the same number of points at every size, as
 * `morph` needs.
 */
const rounded = (left: number, top: number, right: number, bottom: number) => {
  const [r, h] = [8, 8 - 4.418];
  return [
    `M${left + r} ${top}H${right - r}`,
    `C${right - h} ${top} ${right} ${top + h} ${right} ${top + r}`,
    `V${bottom - r}C${right} ${bottom - h} ${right - h} ${bottom} ${right - r} ${bottom}`,
    `H${left + r}C${left + h} ${bottom} ${left} ${bottom - h} ${left} ${bottom - r}`,
    `V${top + r}C${left} ${top + h} ${left + h} ${top} ${left + r} ${top}z`,
  ].join('');
};

/** Background of a prize: a box that grows from a dot, with a burst of confetti at both ends. */
export async function winnersRow() {
  const light = await glow();
  const end = (mirror: 1 | -1, from: Point, to: Point): Layer => ({
    name: 'c',
    scene: 'comp_0',
    from: 14,
    to: 164,
    start: 14,
    anchor: [160, 145.5],
    at: keys([27, from, [0.333, 0, 0.083, 1]], [41, to]),
    scale: keys([25, [0, 0], linear], [32, [mirror * 100, 100]]),
  });
  return documentOf({
    ...FORMAT,
    name: 'r',
    width: 1279,
    height: 413,
    frames: 100,
    pictures: [light],
    scenes: [{ id: 'comp_0', name: 'c', ...BURST, layers: burst(light) }],
    layers: [
      {
        name: 'N',
        index: 1,
        from: -3,
        to: 197,
        start: -3,
        at: [664, 222.5],
        scale: 400,
        opacity: 0,
      },
      end(-1, [974.722, 250.797], [1109.856, 162.5]),
      end(1, [290.866, 252.797], [170, 162.5]),
      {
        name: 'b',
        parent: 1,
        from: -3,
        to: 197,
        start: -3,
        at: [-6, -4],
        anchor: [714, 1596],
        scale: keys([7.5, 0], [10, 100]),
        shapes: [
          group([
            morph(
              [7.5, rounded(704.7, 1579.935, 721.704, 1596.097), [0.75, 0, 0.442, 1]],
              [14, rounded(704.7, 1548, 721.704, 1644), [0.333, 0, 0.069, 1]],
              [22, rounded(557, 1548, 871, 1644)],
            ),
            fill('#8A55C5'),
            line('#43127D', 1),
          ]),
        ],
      },
    ],
  });
}
