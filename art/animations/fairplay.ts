/*
 * Builds three animations of a shield: a scan that repeats while moves are checked, and the two
 * verdicts that can follow it. Each one is a list of layers that documentFrom wraps in a scene and
 * fits into a small square picture. The verdicts get their common layers from cleared, in two
 * lists, so that their own layers can go above or between them. Layers name their parent by index,
 * so the numbers must be unique within a document and match. Order matters too: earlier layers are
 * drawn on top, and a matte 'source' masks the layer right after it.
 */
import {
  documentOf,
  fill,
  gradient,
  group,
  keys,
  type Layer,
  line,
  linear,
  part,
  path,
  type Track,
} from '../lottie';

/** "Fairplay" in the app's own type. */
const WORD = [
  'M-15.75 226.02L-15.75 227.15L-18.83 227.15L-18.83 228.94L-16.47 228.94L-16.47 230.05L-18.83 230.05L-18.83 233L-20.31 233L-20.31 226.02z',
  'M-14.72 228.72Q-14.37 228.07 -13.76 227.72Q-13.15 227.37 -12.4 227.37Q-11.74 227.37 -11.25 227.62Q-10.76 227.87 -10.46 228.25L-10.46 227.46L-8.97 227.46L-8.97 233L-10.46 233L-10.46 232.19Q-10.75 232.58 -11.25 232.84Q-11.75 233.09 -12.41 233.09Q-13.15 233.09 -13.76 232.73Q-14.37 232.37 -14.72 231.72Q-15.08 231.06 -15.08 230.21Q-15.08 229.37 -14.72 228.72z',
  'M-10.67 229.35Q-10.89 228.99 -11.25 228.79Q-11.61 228.6 -12.02 228.6Q-12.43 228.6 -12.78 228.79Q-13.13 228.98 -13.35 229.34Q-13.56 229.71 -13.56 230.21Q-13.56 230.71 -13.35 231.09Q-13.13 231.46 -12.78 231.66Q-12.42 231.86 -12.02 231.86Q-11.61 231.86 -11.25 231.66Q-10.89 231.47 -10.67 231.1Q-10.46 230.74 -10.46 230.23Q-10.46 229.72 -10.67 229.35z',
  'M-7.42 226.56Q-7.68 226.33 -7.68 225.98Q-7.68 225.63 -7.42 225.4Q-7.16 225.16 -6.77 225.16Q-6.38 225.16 -6.12 225.4Q-5.86 225.63 -5.86 225.98Q-5.86 226.33 -6.12 226.56Q-6.38 226.8 -6.77 226.8Q-7.16 226.8 -7.42 226.56z',
  'M-6.04 227.46L-6.04 233L-7.52 233L-7.52 227.46z',
  'M-2.35 227.63Q-1.89 227.38 -1.29 227.38L-1.29 228.85L-1.68 228.85Q-2.38 228.85 -2.74 229.16Q-3.09 229.47 -3.09 230.24L-3.09 233L-4.58 233L-4.58 227.46L-3.09 227.46L-3.09 228.32Q-2.81 227.88 -2.35 227.63z',
  'M1.97 227.62Q2.48 227.37 3.12 227.37Q3.87 227.37 4.48 227.72Q5.09 228.07 5.45 228.72Q5.8 229.36 5.8 230.21Q5.8 231.06 5.45 231.72Q5.09 232.37 4.48 232.73Q3.87 233.09 3.12 233.09Q2.48 233.09 1.98 232.84Q1.49 232.59 1.19 232.21L1.19 235.64L-0.3 235.64L-0.3 227.46L1.19 227.46L1.19 228.26Q1.47 227.88 1.97 227.62z',
  'M4.07 229.34Q3.85 228.98 3.5 228.79Q3.14 228.6 2.73 228.6Q2.33 228.6 1.97 228.79Q1.62 228.99 1.4 229.36Q1.19 229.73 1.19 230.23Q1.19 230.73 1.4 231.1Q1.62 231.47 1.97 231.66Q2.33 231.86 2.73 231.86Q3.14 231.86 3.5 231.66Q3.85 231.46 4.07 231.09Q4.29 230.72 4.29 230.21Q4.29 229.71 4.07 229.34z',
  'M8.36 225.6L8.36 233L6.88 233L6.88 225.6z',
  'M9.8 228.72Q10.15 228.07 10.76 227.72Q11.37 227.37 12.12 227.37Q12.78 227.37 13.27 227.62Q13.76 227.87 14.06 228.25L14.06 227.46L15.55 227.46L15.55 233L14.06 233L14.06 232.19Q13.78 232.58 13.27 232.84Q12.77 233.09 12.11 233.09Q11.37 233.09 10.76 232.73Q10.15 232.37 9.8 231.72Q9.44 231.06 9.44 230.21Q9.44 229.37 9.8 228.72z',
  'M13.85 229.35Q13.64 228.99 13.28 228.79Q12.92 228.6 12.5 228.6Q12.09 228.6 11.74 228.79Q11.39 228.98 11.18 229.34Q10.96 229.71 10.96 230.21Q10.96 230.71 11.18 231.09Q11.39 231.46 11.75 231.66Q12.1 231.86 12.5 231.86Q12.92 231.86 13.28 231.66Q13.64 231.47 13.85 231.1Q14.06 230.74 14.06 230.23Q14.06 229.72 13.85 229.35z',
  'M22.62 227.46L18.99 235.62L17.41 235.62L18.68 232.86L16.33 227.46L17.99 227.46L19.5 231.33L21.04 227.46z',
].join('');

const SHIELD =
  'M-3 -35.6Q0 -37.61 3 -35.6C11 -30.4 19 -28 27 -27.4Q30.581 -27 30.581 -23V-2C30.581 17 18 30 2 36.2Q0 37.01 -2 36.2C-18 30 -30.581 17 -30.581 -2V-23Q-30.581 -27 -27 -27.4C-19 -28 -11 -30.4 -3 -35.6z';

/** Hangs below the scan line, which lies on its upper edge. */
const GLOW = 'M-35 -21.5H35V21.5H-35z';
/**
 * Start of the gradients in glow and band, just inside the upper edge of GLOW at -21.5.
 */
const GLOW_TOP = [1.048, -20.931] as const;
const GREEN = '#21B021';
const RED = '#EF3938';

/**
 * 1.5 seconds at 30 frames per second. The scan's line is back at its starting point at frame 43,
 * so it does not jump when the loop begins again.
 */
const FRAMES = 45;

/**
 * The rectangle keeps its size; moving the gradient's end changes how far the light reaches,
 * because the stops are fractions of the way from GLOW_TOP to end. With the end at y 29.84 the
 * light has faded out at about 19.9, with the end at -7.16 already at about -9.8.
 */
const glow = (end: Track): object[] => [
  group([
    path(GLOW),
    gradient('linear', GLOW_TOP, end, [
      [0, GREEN],
      [0.052, GREEN],
      [0.105, GREEN],
      [0.455, '#4A924A', 0.5],
      [0.805, '#737373', 0],
    ]),
  ]),
];

/** Lights up the outlines of the shield where it passes. */
const band = (): object[] => [
  group([
    path(GLOW.replace('-21.5', '-0.513').replace('21.5', '42.487')),
    gradient(
      'linear',
      GLOW_TOP,
      [1.015, 15.247],
      [
        [0.197, GREEN],
        [0.349, GREEN],
        [0.501, GREEN],
        [0.653, '#4A924A'],
        [0.805, '#737373'],
      ],
      [
        [0, 0],
        [0.107, 0.5],
        [0.214, 1],
        [0.357, 1],
        [0.5, 1],
        [0.653, 0.5],
        [0.805, 0],
      ],
    ),
  ]),
];

/**
 * All letters share one path and one fill. This lets the inner outlines of letters such as "a" and
 * "p" cut holes.
 */
const word = (...paint: object[]) => [group([path(WORD), ...paint])];
const wordPlace = { at: [0.508, 228.895], anchor: [1.154, 230.4] } as const;
/**
 * Word and shield are children of carrier and take over its position and scale. Lottie does not
 * pass opacity on to children, so carrier's 0 hides nothing but carrier itself.
 */
const shieldPlace = { at: [-0.64, 229.605] } as const;
/**
 * The thin stroke makes the purple letters a little wider than the white ones, so they cover the
 * white edges underneath.
 */
const purpleWord = word(fill('#6D2AB6'), line('#6D2AB6', 0.4));
const whiteWord = word(fill('#FFFFFF'));

/** Places word and shield. */
const carrier = { name: 'N', at: [220, -796.101], scale: 465, opacity: 0 } as const;
/**
 * The anchor is the middle of the line, halfway between -165 and 158, so a layer's position says
 * where that middle is.
 */
const scanLine = { name: 'b', anchor: [-3.5, -221.5], scale: 112 } as const;
const scanLineShape = [path('M-165 -221.5L158 -221.5'), line('#2BFF2B', 7)];
const glowPlace = { scale: 465 } as const;

/**
 * The scale turns the scene of 448 by 601 into about 145 by 194. Its width fits the picture, but
 * its top and bottom are cut off, so what should be seen has to stay near the middle.
 */
const documentFrom = (layers: readonly Layer[]) =>
  documentOf({
    version: '4.8.0',
    name: 'F',
    width: 150,
    height: 150,
    frames: FRAMES,
    rate: 30,
    scenes: [{ id: 'comp_0', width: 448, height: 601, layers }],
    layers: [{ name: 'f', scene: 'comp_0', anchor: [224, 300.5], at: [76.5, 82.5], scale: 32.333 }],
  });

type Stops = readonly (readonly [offset: number, color: string])[];
/**
 * The offsets also serve all, which replaces just the colours.
 */
const SHIELD_COLORS: Stops = [
  [0.338, '#8A55C5'],
  [0.589, '#558373'],
  [0.841, GREEN],
];

/** The shield's body; a verdict turns it from the first colours to the last. */
function shieldBody(...moments: (readonly [frame: number, stops: Stops])[]): object[] {
  // The cast opens up the field that is read and replaced below, the gradient's list of stops.
  const blend = (stops: Stops) =>
    gradient('linear', [0.324, -33.556], [-0.055, 55.951], stops, []) as {
      g: { k: { k: unknown } };
    };
  const body = blend(SHIELD_COLORS);
  if (moments.length > 0) {
    // Both easing handles lie on the diagonal, so the colours change at an even pace. The moments
    // have to be in order of time.
    const k = moments.map(([t, stops]) => ({
      t,
      s: blend(stops).g.k.k,
      o: { x: 0.167, y: 0.167 },
      i: { x: 0.833, y: 0.833 },
    }));
    // Puts keyframes in place of the fixed stops; a: 1 is Lottie's sign for an animated value. The
    // count of stops in g still comes from SHIELD_COLORS, so each moment needs three stops as
    // well.
    Object.assign(body.g, { k: { a: 1, k } });
  }
  return [group([path(SHIELD), body])];
}

/** A line sweeps the shield, down and up again, for as long as the game's moves are checked. */
export const fairplayScan = () =>
  documentFrom([
    {
      ...glowPlace,
      name: 'r',
      index: 1,
      parent: 4,
      at: [-4.5, -123.122],
      matte: 'source',
      shapes: glow(
        keys(
          [0, [1.015, 29.84], [0.4, 0, 0.2, 1]],
          [19.871, [1.015, -7.16], [0.4, 0, 0.2, 1]],
          [42.58, [0.12, 16.979]],
        ),
      ),
    },
    { ...wordPlace, name: 'f', index: 2, parent: 3, matte: 'shown', shapes: purpleWord },
    { ...carrier, index: 3 },
    {
      ...scanLine,
      index: 4,
      at: keys(
        [0, [216, 60.446], [0.167, 0, 0.2, 1]],
        [21.29, [216, 448.726], [0.463, 0, 0.309, 0.827]],
        [37.613, [216.481, 73.26], [0.286, Math.LN2, 0.616, 1]],
        [43, [216, 60.446]],
      ),
      shapes: [group(scanLineShape)],
    },
    {
      ...glowPlace,
      name: 'r',
      index: 5,
      parent: 4,
      at: [-3.019, -123.122],
      opacity: 63,
      shapes: glow(
        keys(
          [0, [1.015, 19.166], [0.167, 0, 0.2, 1]],
          [19.871, [1.015, -7.16], [0.4, 0, 0.2, 1]],
          [42.58, [1.015, 19.166]],
        ),
      ),
    },
    { ...wordPlace, name: 'f', index: 6, parent: 3, shapes: whiteWord },
    {
      name: 'r',
      index: 7,
      start: 1,
      scale: 542,
      at: keys(
        [0, [221, -91.554], [0.483, 0, 0.699, 1]],
        [22, [221, 498.726], [0.69, 0, 0.833, 1]],
        [41.871, [221, -81.554]],
      ),
      matte: 'source',
      shapes: band(),
    },
    {
      ...shieldPlace,
      name: 's',
      index: 8,
      parent: 3,
      scale: 124,
      opacity: 28,
      matte: 'shown',
      shapes: [group([path(SHIELD), line('#C0ACDE', 2)])],
    },
    {
      name: 'r',
      index: 9,
      from: 1,
      start: 4,
      scale: [542, 699],
      at: keys(
        [3, [221, -91.554], [0.483, 0, 0.699, 1]],
        [23.129, [221, 458.726], [0.69, 0, 0.833, 1]],
        [42, [221, -81.554]],
      ),
      matte: 'source',
      shapes: band(),
    },
    {
      ...shieldPlace,
      name: 's',
      index: 10,
      parent: 3,
      scale: 96.7,
      matte: 'shown',
      shapes: [group([path(SHIELD), line('#FFFFFF', 2)])],
    },
    { ...shieldPlace, name: 's', index: 12, parent: 3, shapes: shieldBody() },
  ]);

/**
 * Used for the purple and the white word, so that both are gone at frame 4.
 */
const wordFades = keys([1, 100, linear], [4, 0]);

/** The numbers of the layers that both verdicts share, and how long each of them lasts. */
interface Shared {
  /**
   * The glow that masks the purple word. It is a child of line.
   */
  matte: number;
  purple: number;
  /**
   * Parent of both words and of the shield.
   */
  carrier: number;
  line: number;
  glow: number;
  white: number;
  shield: number;
  /**
   * matte ends the mask and the purple word, carrier ends carrier and line, and rest ends glow,
   * white word and shield. Both verdicts use values above the document's 45 frames, so none of
   * these layers stops early.
   */
  ends: readonly [matte: number, carrier: number, rest: number];
}

/** A verdict begins with the scan's first picture and clears line, glow and word away. */
function cleared(index: Shared, shieldColors: Parameters<typeof shieldBody>) {
  const [matteEnds, carrierEnds, to] = index.ends;
  // Two lists, so that fairplayFail can put its sign between them. At frame 0 line and glow have
  // the same values as in the scan, which hides the switch. From frame 1 to 9 the line is trimmed
  // from both ends until they meet at 50, its middle, while the glow narrows to nothing and fades.
  return {
    above: [
      {
        ...glowPlace,
        name: 'r',
        index: index.matte,
        parent: index.line,
        to: matteEnds,
        at: [-4.5, -123.122],
        matte: 'source',
        shapes: glow(
          keys(
            [0, [1.015, 29.84], [0.4, 0, 0.2, 1]],
            [28, [1.015, -7.16], [0.4, 0, 0.2, 1]],
            [60, [0.12, 16.979]],
          ),
        ),
      },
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
          part(keys([1, 100, linear], [9, 50]), keys([1, 0, linear], [9, 50])),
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
 * Keeps the number and offsets of the stops, so shieldBody can blend each stop into the single
 * colour.
 */
const all = (color: string): Stops => SHIELD_COLORS.map(([offset]) => [offset, color]);

/** The shield turns green, and a tick is drawn on it. */
export function fairplayPass() {
  // Number 1 stays free for the tick. The shield holds its first colours until frame 5 and is
  // fully green at frame 12, while the tick is still being drawn.
  const { above, below } = cleared(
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
  // The anchor is the middle of the tick: 2.947 is halfway between -17.238 and 23.132. The path
  // begins at the upper right, but the trim opens from 100 back to 0. The tick therefore grows
  // from its left end, through the corner and up to the right, between frames 10 and 18.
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
      part(
        keys([10, 100, [0.615, 0.005, 0.438, 1.004]], [18, 0]),
        keys([10, 100, [0.575, 0, 0, 1]], [18, 100]),
      ),
    ],
  };
  return documentFrom([tick, ...above, ...below]);
}

const TRIANGLE =
  'M-3.2 -37.2Q-1 -39.8 1.2 -37.2L9 -20.6Q10.8 -16.5 7 -16.5L-9 -16.5Q-12.8 -16.5 -11 -20.6z';
/**
 * The dot's arc ends at -1.01 instead of -1, because an SVG arc that ends exactly where it starts
 * is not drawn.
 */
const MARK =
  'M-2.291 -31.6Q-2.291 -32.915 -1 -32.915Q0.29 -32.915 0.29 -31.6L0 -25.9Q-0.1 -24.708 -1 -24.708Q-1.9 -24.708 -2 -25.9zM-1 -23.29A2 2 0 1 1 -1.01 -23.29z';

/** The shield turns red, and a warning rises on it and shakes. */
export function fairplayFail() {
  // Numbers 6 to 8 stay free for the sign. The shield passes through other colours at frame 5 and
  // is fully red at frame 11.
  const { above, below } = cleared(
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
  // Layer 6 masks the mark of layer 7. At frame 4 the mark is 16.512 lower than drawn, which puts
  // its top at -16.4, just below the triangle's edge at -16.5, so nothing of it shows. By frame 11
  // it has risen into the triangle. It is a child of layer 8 and shakes with it, while the mask
  // stands still.
  return documentFrom([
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
