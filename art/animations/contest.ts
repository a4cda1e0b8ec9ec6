/*
 * Builds two animations of a shield with a die and a star: `contestBadge` is the logo alone,
 * `contestArt` surrounds it with pawns, coins and light. Both take the shield's layers from
 * `badge`, whose last layer shows the scene 'comp_0' that `starGroup` returns, so a document needs
 * both. It must also list the die's picture under the id given to `badge`. What differs in the
 * star's movement is passed in as `StarMoves`.
 */
import svgpath from 'svgpath';
import { ellipse, fill, gradient, group, keys, linear, path, type Track } from '../lottie';
import { documentOf, type Layer } from '../lottieDocument';
import { MARK_OUTLINES } from '../marks';
import { pawn, restingDie } from '../pieces';
import { circle, group as moved, radial } from '../svg';
import { creditCoin, rupeeCoin } from '../treasure';
import { imageLayer, renderImage, renderSoftImage } from './parts';

/** Timing of both animations: two seconds. Nothing moves in the last frames. */
const TIMING = { version: '5.9.0', rate: 29.97, frames: 61, name: 'L' };

/** Position of the shield's vertical centre line. */
const MIDDLE = 121.28;

/** SVG path of the right half of a shield with a notch at the top. */
const HALF = `M${MIDDLE} 26.4C133 9 149 1.45 166 1.45C187 1.45 204 13 221 19C229 22 232.4 28 232.4 37V118C232.4 186 190 238 ${MIDDLE} 270.57z`;
/**
 * The flip turns x into -x, and the shift by 242.56 brings the centre line back to where it was.
 * The outer edge at 232.4 lands at 10.16.
 */
const mirrored = (d: string) =>
  svgpath(d)
    .scale(-1, 1)
    .translate(2 * MIDDLE, 0)
    .toString();

/** Returns the half, scaled around the centre of the shield. */
const inset = (factor: number) =>
  svgpath(HALF).translate(-MIDDLE, -136.7).scale(factor).translate(MIDDLE, 136.7).toString();

const halves = (d: string, left: string, right: string) => [
  group([path(mirrored(d)), fill(left)]),
  group([path(d), fill(right)]),
];
/**
 * The first shape is painted on top, so the light shield at 0.94 must come before the dark one at
 * full size, which remains visible as an edge. `FACE` at 0.88 leaves a light band in the same way.
 */
const BODY = [...halves(inset(0.94), '#FFFFFF', '#D5D5D5'), ...halves(HALF, '#101837', '#101837')];
const FACE = halves(inset(0.88), '#009D40', '#007CC7');

/**
 * The steps apply in the order of the calls, so the point (12, 11.4) ends at (-31.295, 150.271).
 * That is the anchor of the star layers in `starGroup`, and both must change together, or the star
 * would swing sideways when it flips.
 */
const STAR = svgpath(MARK_OUTLINES.star.join(''))
  .translate(-12, -11.4)
  .scale(1.63)
  .translate(-31.295, 150.271)
  .toString();
const GOLDEN_STAR = group([
  path(STAR),
  gradient(
    'linear',
    [-38, -3],
    [0, 0],
    [
      [0, '#FFC700'],
      [0.492, '#E99300'],
      [1, '#D25E00'],
    ],
  ),
]);

/**
 * The height stays at 184 while the width changes its sign, which looks like a turn around a
 * vertical axis. A negative width shows the star mirrored.
 */
const TURN_TO_FRONT: Track = keys(
  [23.715, [-99, 184], linear],
  [28, [-184, 184], [0.167, 0.167, 0.667, 1]],
  [32.428, [184, 184]],
);

/** Movement of the star, which differs between `contestBadge` and `contestArt`. */
interface StarMoves {
  /**
   * Applied to the invisible first layer of the scene, so that star and glint move together.
   */
  at: Track;
  /**
   * Has to agree with `TURN_TO_FRONT` from frame 28 on. The glint starts to move at 29.285 and is
   * cut out by a copy of the star that follows that track.
   */
  flips: Track;
  /**
   * `to` also ends the copy that cuts out the glint, but that copy starts at 10 whatever `from`
   * is.
   */
  frames: { from: number; to: number };
  glow: Pick<Layer, 'from' | 'to' | 'start' | 'scale' | 'opacity'>;
}

/** A star that flips like a coin. A glint runs over it, and a ring of light spreads behind it. */
function starGroup({ at, flips, frames, glow }: StarMoves) {
  const star = {
    name: 'S',
    parent: 1,
    to: frames.to,
    start: -2,
    at: [48.46, 93.824],
    anchor: [-31.295, 150.271],
    shapes: [GOLDEN_STAR],
  } as const;
  // These layers have no `index`, so the parents 1 and 4 count places in this list: the invisible
  // layer and the visible star. A layer inserted before the star would shift them.
  const layers: Layer[] = [
    { name: 'N', at, opacity: 0 },
    { ...star, from: 10, matte: 'source', scale: TURN_TO_FRONT },
    {
      name: 'm',
      parent: 1,
      from: 19,
      to: 144,
      start: 9,
      matte: 'shown',
      anchor: [-15.25, -285],
      at: keys([29.285, [8.25, 7.067], [0.333, 0, 0.667, 1]], [45, [102.75, 115.067]]),
      shapes: [
        group([
          path('M13.500 -322L-76.500 -252.500L-64 -230L26.500 -303z'),
          path('M31.500 -298L-58.500 -228.500L-57.500 -225.500L33 -298.500z'),
          fill('#FFDE77'),
        ]),
      ],
    },
    { ...star, from: frames.from, scale: flips },
    {
      ...glow,
      name: 'S',
      parent: 4,
      blend: 'add',
      at: [-32.31, 152.591],
      anchor: [-0.406, -202.406],
      shapes: [ringOfLight],
    },
  ];
  // The middle of this size, (362, 332), is the anchor with which `badge` places the scene.
  return { id: 'comp_0', name: 's', width: 724, height: 664, layers };
}

/** A disc of light, transparent in the centre and brightest at its edge. */
const ringOfLight = group(
  [
    ellipse(0, 0, 43.188),
    gradient(
      'radial',
      [0, 0],
      [100, 0],
      [
        [0, '#8030BD'],
        [0.256, '#C097DE'],
        [0.52, '#FFFFFF'],
        [0.89, '#C097DE'],
        [1, '#8030BD'],
      ],
      [
        [0, 0.001],
        [0.245, 0.5],
        [0.536, 1],
        [0.768, 0.5],
        [1, 0],
      ],
    ),
  ],
  { at: [-0.406, -202.406] },
);

/**
 * Position and anchor are nearly equal, so the face lies on the body without a shift. The anchor
 * is also the point around which `inset` scales.
 */
const IN_FACE = { at: [121.281, 136.741], anchor: [MIDDLE, 136.7], scale: 100 } as const;

/** A shield with a star, and a die that spins and stops on it. The first layer positions all. */
function badge(at: readonly [number, number], dieId: string): Layer[] {
  // Earlier layers cover later ones. The star's scene is last and so lies behind the shield, which
  // lets the star in `contestArt` rise from behind it. Layers 6 and 7 are a matte pair and must
  // stay adjacent.
  return [
    { name: 'N', index: 1, at, opacity: 0 },
    {
      name: 'D',
      index: 2,
      parent: 1,
      picture: dieId,
      from: -9,
      to: 62,
      start: 1,
      at: [-183.918, -155.59],
      anchor: [59.5, 63.5],
      scale: 184,
      turn: keys([7, -720, [0.726, 0, 0.833, 0.833]], [35, -67, [0.167, 1.182, 0.602, 1]], [54, 0]),
    },
    { ...IN_FACE, name: 's', index: 6, parent: 9, matte: 'source', shapes: FACE },
    {
      name: 's',
      index: 7,
      parent: 1,
      from: 3,
      to: 62,
      start: 3,
      matte: 'shown',
      anchor: [-216, 92],
      scale: 151,
      at: keys([32, [-406, -330], [0.333, 0, 0.401, 1]], [47, [202.672, 74.848]]),
      shapes: [
        group([
          path('M-176.695 -246.55L-497.656 177.629L-390.55 265.682L-78.589 -169.497z'),
          fill('#F8F4F9'),
        ]),
      ],
    },
    { ...IN_FACE, name: 's', index: 8, parent: 9, shapes: FACE },
    {
      name: 'S',
      index: 9,
      parent: 1,
      at: [-183.895, -146.237],
      anchor: [121.283, 135.699],
      scale: 184,
      shapes: BODY,
    },
    {
      name: 's',
      index: 10,
      parent: 9,
      scene: 'comp_0',
      at: [127.263, 182.03],
      anchor: [362, 332],
      scale: 86.413,
    },
  ];
}

/**
 * At factor 2 the image measures 119 by 127, so its middle is (59.5, 63.5), the anchor around
 * which `badge` spins it.
 */
const spinningDie = (id: string) =>
  renderImage(id, moved('translate(-2.500 0)', restingDie()), 59.5, 63.5, 2);

/** Logo of contests, beside their name. It ends as it starts, because it is played in a loop. */
export async function contestBadge() {
  // The loop has no jump because the first and last states look alike: the die goes from -720 to 0
  // degrees, two full turns, and the star's scale begins and ends at 184.
  return documentOf({
    ...TIMING,
    width: 772,
    height: 746,
    pictures: [await spinningDie('image_0')],
    scenes: [
      starGroup({
        at: [308, 13.5],
        flips: keys(
          [22, [184, 184], linear],
          [23, [-99, 184], linear],
          [25, [184, 184], linear],
          [26, [-99, 184], linear],
          [28, [-184, 184], [0.167, 0.167, 0.667, 1]],
          [32.428, [184, 184]],
        ),
        frames: { from: -29, to: 133 },
        glow: {
          from: -2,
          to: 59,
          start: -5,
          scale: keys([30, 0, [0.333, 0, 0.207, 1.005]], [43, 246.739]),
          opacity: keys([34.2, 100, linear], [41.666, 0]),
        },
      }),
    ],
    layers: badge([563, 589.5], 'image_0'),
  });
}

/** An image that rises from behind the shield and stays. */
const rising = (
  picture: Parameters<typeof imageLayer>[0],
  name: string,
  start: number,
  from: readonly [number, number],
  at: readonly [number, number],
  turn = 0,
): Layer =>
  imageLayer(picture, {
    name,
    at: keys([start, from, [0.2, 0.7, 0.3, 1]], [start + 16, at]),
    scale: keys([start, 0, [0.3, 1.4, 0.6, 1]], [start + 16, 100]),
    turn,
  });

/** The same logo among pawns and coins, for dialogs and cards. Its last frame stays visible. */
export async function contestArt() {
  const light = radial([
    [0, '#A97BFF', 0.75],
    [0.55, '#8E5BE8', 0.35],
    [1, '#8E5BE8', 0],
  ]);
  // `Promise.all` keeps the order of the list, whichever image is ready first. The die is
  // 'image_2' here, and `badge` gets the same id below.
  const [coin, smallCoin, die, blue, red, shine] = await Promise.all([
    renderImage('image_0', rupeeCoin(), 64, 64, 115 / 64),
    renderImage('image_1', creditCoin(), 64, 64, 71 / 64),
    spinningDie('image_2'),
    renderImage('image_3', moved('translate(-7 -1)', pawn('blue', { shadow: false })), 34, 46, 4.4),
    renderImage('image_4', moved('translate(-7 -1)', pawn('red', { shadow: false })), 34, 46, 4.4),
    renderSoftImage('image_5', light.definition + circle(150, 150, 148, light.fill), 300, 300, 582),
  ]);
  // The middle of the shield: the position (724, 716.5) plus the body's offset (-183.895,
  // -146.237) is about (540, 570). Coins and pawns start from here at scale 0.
  const heart = [540, 570] as const;
  // Coins come before the shield's layers and cover it, while pawns and light come after and lie
  // behind. The final `map` keeps the indexes 1 to 10 that `badge` uses for its parents and
  // numbers the rest from 20, so the blue pawn in place 9 gets 29.
  return documentOf({
    ...TIMING,
    width: 1080,
    height: 1080,
    pictures: [coin, smallCoin, die, blue, red, shine],
    scenes: [
      starGroup({
        at: keys([23, [308, 180.5], [0.333, 0, 0.667, 1]], [34, [308, 13.5]]),
        flips: TURN_TO_FRONT,
        frames: { from: 10, to: 89 },
        glow: {
          from: -4,
          to: 57,
          start: -7,
          scale: keys(
            [28, 0, [0.333, 0, 0.667, 1]],
            [33.266, 218.478, [0.167, 0, 0.833, 1]],
            [41, 246.739],
          ),
          opacity: keys([32.2, 100, linear], [39.666, 0]),
        },
      }),
    ],
    layers: [
      rising(coin, 'coin', 20, heart, [742, 762], 12),
      rising(smallCoin, 'small coin', 24, heart, [352, 792], -14),
      ...badge([724, 716.5], 'image_2'),
      rising(blue, 'blue pawn', 10, heart, [306, 640], -12),
      rising(red, 'red pawn', 14, heart, [774, 610], 12),
      imageLayer(shine, {
        name: 'light',
        at: heart,
        scale: keys([0, 40, [0.2, 0.7, 0.3, 1]], [30, 112]),
        opacity: keys([0, 0, linear], [20, 100]),
      }),
    ].map((layer, place) => ({ ...layer, index: layer.index ?? 20 + place })),
  });
}
