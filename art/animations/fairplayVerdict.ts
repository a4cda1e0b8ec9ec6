/*
 * Makes the two animations that can follow the scan. Each verdict gives sharedLayers its own layer
 * numbers and shield colours, adds a sign of its own and passes the whole list to
 * fairplayDocument. The shared layers start from the scan's values at frame 0, so the switch does
 * not show. Parents are found by index, and the glow mask must stay directly before the purple
 * word, so neither numbers nor order can be changed alone.
 */
import { fill, group, keys, line, linear, path, trimPath } from '../lottie';
import type { Layer } from '../lottieDocument';
import {
  carrier,
  fairplayDocument,
  GREEN,
  glow,
  glowMatte,
  purpleWord,
  RED,
  SHIELD_COLORS,
  type Stops,
  scanLine,
  scanLineShape,
  shieldBody,
  shieldPlace,
  whiteWord,
  wordPlace,
} from './fairplayShield';

const wordFades = keys([1, 100, linear], [4, 0]);

/**
 * Numbers of the layers that `fairplayPass` and `fairplayFail` have in common, and the frames at
 * which these layers end.
 */
interface Shared {
  matte: number;
  purple: number;
  carrier: number;
  line: number;
  glow: number;
  white: number;
  shield: number;
  /**
   * The first value also ends the purple word, the second the line, and the third the glow, the
   * white word and the shield.
   */
  ends: readonly [matte: number, carrier: number, rest: number];
}

/**
 * Layers that `fairplayPass` and `fairplayFail` have in common. They begin like `fairplayScan`;
 * then the line, the glow and the word disappear.
 */
function sharedLayers(index: Shared, shieldColors: Parameters<typeof shieldBody>) {
  const [matteEnds, carrierEnds, to] = index.ends;
  // fairplayFail places its sign between the two lists, over the shield but under the line. The
  // trim and the glow's scale both run from frame 1 to 9, so line and light shrink to the middle
  // together. That is before the line would reach its lowest point at frame 12.
  return {
    above: [
      { ...glowMatte(index.matte, index.line, 28, 60), to: matteEnds },
      {
        ...wordPlace,
        name: 'f',
        index: index.purple,
        parent: index.carrier,
        to: matteEnds,
        opacity: wordFades,
        matte: 'shown',
        shapes: purpleWord,
      },
      { ...carrier, index: index.carrier, to: carrierEnds },
      {
        ...scanLine,
        index: index.line,
        to: carrierEnds,
        at: keys(
          [0, [216, 60.446], [0.167, 0, 0, 1]],
          [12, [216, 448.726], [0.463, 0, 0.309, 0.674]],
          [53, [216.481, 93.26], [0.286, 0.639, 0.616, 1]],
          [60, [216, 80.446]],
        ),
        shapes: [
          group(scanLineShape),
          trimPath(keys([1, 100, linear], [9, 50]), keys([1, 0, linear], [9, 50])),
        ],
      },
      {
        name: 'r',
        index: index.glow,
        parent: index.line,
        to,
        at: [-3.019, -123.122],
        scale: keys([1, [465, 465], linear], [9, [0, 465]]),
        opacity: keys([1, 63, linear], [9, 0]),
        shapes: glow([1.015, 19.166]),
      },
    ] satisfies Layer[],
    below: [
      {
        ...wordPlace,
        name: 'f',
        index: index.white,
        parent: index.carrier,
        to,
        opacity: wordFades,
        shapes: whiteWord,
      },
      {
        ...shieldPlace,
        name: 's',
        index: index.shield,
        parent: index.carrier,
        to,
        shapes: shieldBody(...shieldColors),
      },
    ] satisfies Layer[],
  };
}

/**
 * Blending needs equal numbers of stops, so the single colour is repeated at each offset.
 */
const all = (color: string): Stops => SHIELD_COLORS.map(([offset]) => [offset, color]);

/** The shield turns green, and a check mark appears on it. */
export function fairplayPass() {
  const { above, below } = sharedLayers(
    {
      matte: 2,
      purple: 3,
      carrier: 4,
      line: 5,
      glow: 6,
      white: 7,
      shield: 10,
      ends: [73, 71, 68],
    },
    [
      [5, SHIELD_COLORS],
      [12, all(GREEN)],
    ],
  );
  // Both trim values are 100 until frame 10, so nothing is drawn yet. Then the first runs back to
  // 0, and the tick appears from the end of its path, the short left stroke, to the start at the
  // upper right.
  const tick: Layer = {
    name: 't',
    index: 1,
    from: 8,
    start: 8,
    to: 2018,
    at: [227.258, 253.465],
    anchor: [2.947, -56.685],
    scale: 326,
    shapes: [
      group([
        path('M23.132 -71.453C11.632 -58.953 -6.262 -41.916 -6.262 -41.916L-17.238 -51.453'),
        line('#FFFFFF', 8),
      ]),
      trimPath(
        keys([10, 100, [0.615, 0.005, 0.438, 1.004]], [18, 0]),
        keys([10, 100, [0.575, 0, 0, 1]], [18, 100]),
      ),
    ],
  };
  return fairplayDocument([tick, ...above, ...below]);
}

const TRIANGLE =
  'M-3.2 -37.2Q-1 -39.8 1.2 -37.2L9 -20.6Q10.8 -16.5 7 -16.5L-9 -16.5Q-12.8 -16.5 -11 -20.6z';
/**
 * Stem and dot are one path, so they move and are masked together. The tiny gap in the dot's arc
 * is needed, as an arc back to its own start would vanish.
 */
const MARK =
  'M-2.291 -31.6Q-2.291 -32.915 -1 -32.915Q0.29 -32.915 0.29 -31.6L0 -25.9Q-0.1 -24.708 -1 -24.708Q-1.9 -24.708 -2 -25.9zM-1 -23.29A2 2 0 1 1 -1.01 -23.29z';

/** The shield turns red, and a warning sign appears on it and shakes. */
export function fairplayFail() {
  const { above, below } = sharedLayers(
    {
      matte: 1,
      purple: 2,
      carrier: 3,
      line: 4,
      glow: 5,
      white: 9,
      shield: 12,
      ends: [55, 55, 57],
    },
    [
      [4, SHIELD_COLORS],
      [
        5,
        [
          [0.338, '#C0ACDE'],
          [0.589, '#70AE00'],
          [0.841, GREEN],
        ],
      ],
      [11, all(RED)],
    ],
  );
  const sign = { name: '!', from: 4, start: 4, to: 56, anchor: [-1, -27.5] } as const;
  const triangle = [group([path(TRIANGLE), fill('#FFFFFF')])];
  // The triangle appears twice: layer 6 as a mask that stands still, and layer 8 as the visible
  // sign, which fades in and later shakes. The mark between them starts just below the mask's
  // lower edge and slides up into it by frame 11. Its parent is layer 8, so it shares the shaking,
  // but not the fading, because opacity is not inherited.
  return fairplayDocument([
    ...above,
    { ...sign, index: 6, at: [218, 253], scale: 539, matte: 'source', shapes: triangle },
    {
      ...sign,
      index: 7,
      parent: 8,
      at: keys([4, [-1, -10.988], [0.333, 0, 0.056, 1]], [11, [-1, -27]]),
      matte: 'shown',
      shapes: [group([path(MARK), fill(RED)])],
    },
    {
      ...sign,
      index: 8,
      scale: 539,
      opacity: keys([4, 0, linear], [7, 100]),
      at: keys(
        [28, [218, 253], linear],
        [30, [222, 253], linear],
        [32, [213, 253], linear],
        [34, [222, 253], linear],
        [36, [211, 253], linear],
        [38, [218, 253]],
      ),
      shapes: triangle,
    },
    ...below,
  ]);
}
