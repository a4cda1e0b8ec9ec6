/**
 * Common parts of the fair play animations. `fairplayScan` is played while the game's moves are
 * checked: a green line moves over a shield with the word "Fairplay" on it. Then `fairplayPass`
 * or `fairplayFail` replaces it. Both begin with the first frame of the scan.
 */

import { fill, gradient, group, keys, line, path, type Track } from '../lottie';
import { documentOf, type Layer } from '../lottieDocument';

/** Outlines of the word "Fairplay". */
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

export const SHIELD =
  'M-3 -35.6Q0 -37.61 3 -35.6C11 -30.4 19 -28 27 -27.4Q30.581 -27 30.581 -23V-2C30.581 17 18 30 2 36.2Q0 37.01 -2 36.2C-18 30 -30.581 17 -30.581 -2V-23Q-30.581 -27 -27 -27.4C-19 -28 -11 -30.4 -3 -35.6z';

/** Area of the green glow below the scan line. */
const GLOW = 'M-35 -21.5H35V21.5H-35z';
/**
 * glow and band both measure their gradient from here, though the rectangle of band lies lower.
 */
const GLOW_TOP = [1.048, -20.931] as const;
export const GREEN = '#21B021';
export const RED = '#EF3938';

/**
 * The verdicts have keyframes at 53 and 60, past this end. They still matter, because they set the
 * pace of the movement that leads towards them.
 */
const FRAMES = 45;

/**
 * A fixed or moving end sets the length of the light, since the stops are fractions of the way
 * from GLOW_TOP. With the end at y 19.166, the last stop lies at -20.931 + 0.805 × 40.097, so the
 * light has faded out at about 11.3.
 */
export const glow = (end: Track): object[] => [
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

/** A band of light. The outlines of the shield are only visible where it passes. */
export const band = (): object[] => [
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

const word = (...paint: object[]) => [group([path(WORD), ...paint])];
/**
 * In the units of carrier, which has to be the layer's parent: 228.895 × 4.65 - 796.101 puts the
 * word at a height of about 268 in the scene.
 */
export const wordPlace = { at: [0.508, 228.895], anchor: [1.154, 230.4] } as const;
/**
 * SHIELD is drawn around 0, 0, so it needs no anchor, and a layer can add a scale of its own
 * without moving it, as the scan's outlines do with 124 and 96.7.
 */
export const shieldPlace = { at: [-0.64, 229.605] } as const;
/**
 * This array and whiteWord are built once and handed to the scan and both verdicts, so changing
 * one in place would affect all three.
 */
export const purpleWord = word(fill('#6D2AB6'), line('#6D2AB6', 0.4));
export const whiteWord = word(fill('#FFFFFF'));

/** Invisible parent layer, which positions and scales the word and the shield. */
export const carrier = { name: 'N', at: [220, -796.101], scale: 465, opacity: 0 } as const;
/**
 * With the anchor in the middle of the line, trimming both ends towards 50 shrinks it around the
 * point that the layer's position names.
 */
export const scanLine = { name: 'b', anchor: [-3.5, -221.5], scale: 112 } as const;
export const scanLineShape = [path('M-165 -221.5L158 -221.5'), line('#2BFF2B', 7)];
/**
 * For glow layers whose parent is the line. Half of GLOW's height is 21.5 × 4.65, about 100. From
 * a position of -123.122 this brings its upper edge to about -223, close to the line at -221.5, so
 * the light seems to hang from it.
 */
export const glowPlace = { scale: 465 } as const;

const SWING = [0.4, 0, 0.2, 1] as const;

/**
 * Mask that shows the purple word only where the glow passes. The glow changes its direction at the
 * frame `turns` and stops at the frame `ends`.
 */
export const glowMatte = (index: number, parent: number, turns: number, ends: number): Layer => ({
  ...glowPlace,
  name: 'r',
  index,
  parent,
  at: [-4.5, -123.122],
  matte: 'source',
  shapes: glow(
    keys([0, [1.015, 29.84], SWING], [turns, [1.015, -7.16], SWING], [ends, [0.12, 16.979]]),
  ),
});

/**
 * Layers use the coordinates of the inner scene, 448 by 601. The outer layer puts the scene's
 * centre, [224, 300.5], at [76.5, 82.5] and shrinks it to about 145 by 194, so the upper and lower
 * parts fall outside the picture.
 */
export const fairplayDocument = (layers: readonly Layer[]) =>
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

export type Stops = readonly (readonly [offset: number, color: string])[];
/**
 * The scan shows these colours throughout, and each verdict begins with them, so a change here
 * keeps the switch between them smooth.
 */
export const SHIELD_COLORS: Stops = [
  [0.338, '#8A55C5'],
  [0.589, '#558373'],
  [0.841, GREEN],
];

/** The area of the shield. With `moments`, its colours change between these frames. */
export function shieldBody(...moments: (readonly [frame: number, stops: Stops])[]): object[] {
  // The result is typed just far enough to reach g.k.k, where the gradient holds its stops.
  const blend = (stops: Stops) =>
    gradient('linear', [0.324, -33.556], [-0.055, 55.951], stops, []) as {
      g: { k: { k: unknown } };
    };
  const body = blend(SHIELD_COLORS);
  if (moments.length > 0) {
    // Each moment becomes a Lottie keyframe with time t and stops s. With x equal to y in both
    // handles, the blend is linear. Before the first moment its colours simply hold.
    const k = moments.map(([t, stops]) => ({
      t,
      s: blend(stops).g.k.k,
      o: { x: 0.167, y: 0.167 },
      i: { x: 0.833, y: 0.833 },
    }));
    // Only k is replaced. The number of stops beside it was set for SHIELD_COLORS, so a moment
    // with more or fewer than three would not match it.
    Object.assign(body.g, { k: { a: 1, k } });
  }
  return [group([path(SHIELD), body])];
}
