/*
 * Builds a sky of sparkles from nested scenes. Each entry of KINDS becomes a scene with one
 * sparkle, `field` places many shifted copies of them in the scene `comp_0`, and the document
 * shows `comp_0` twice, once mirrored. Scene ids tie these levels together, so an id used by a
 * copy must exist as a key of KINDS.
 */
import { fill, group, keys, linear, path } from '../lottie';
import { documentOf, type Layer } from '../lottieDocument';

type Point = readonly [number, number];
/**
 * One key of the scale track: at 0 the sparkle is invisible, and above 100 it is larger than its
 * path.
 */
type Swell = readonly [frame: number, percent: number];

const FIELD = { width: 1440, height: 808 };
/**
 * Half of FIELD in both directions. As the anchor of a copy it makes `at` the place where the
 * scene's middle lands, so a copy at [720, 404] with scale 100 is not shifted at all.
 */
const MIDDLE: Point = [720, 404];

const SPARKLE =
  'M.229 4.225C-.1 1.55 -1.55 .3 -4.224 .23C-1.55 -.1 -.3 -1.55 -.226 -4.225C.1 -1.55 1.55 -.3 4.224 -.227C1.55 .1 .3 1.55 .229 4.225z';

/** A sparkle that appears and disappears once or twice, as `swells` says. Some also sink. */
const sparkle = (from: number, to: number, at: Layer['at'], swells: readonly Swell[]): Layer => ({
  name: 's',
  from,
  to,
  at,
  scale: keys(...swells),
  shapes: [group([path(SPARKLE), fill('#FFFFFF')])],
});

/**
 * Only y changes, so the sparkle sinks straight down by `down` between the two frames.
 */
const drift = (from: number, to: number, [x, y]: Point, down: number) =>
  keys([from, [x, y], [0.285, 0, 0.743, 1]], [to, [x, y + down]]);

/**
 * The keys double as scene ids: `copy` accepts only these names, and `starLoop` turns each entry
 * into a scene.
 */
const KINDS = {
  comp_1: sparkle(0, 171, drift(29, 94, [994.807, 44.078], 224), [
    [29, 0],
    [33, 200],
    [48.719, 0],
    [66.09, 0],
    [74, 100],
    [94, 0],
  ]),
  comp_2: sparkle(-1, 170, drift(8, 93, [222.807, 316.078], 370), [
    [14, 0],
    [18, 320],
    [33.719, 0],
    [51.09, 0],
    [59, 270],
    [79, 0],
  ]),
  comp_3: sparkle(-18, 153, drift(11, 76, [470.807, 26.078], 224), [
    [11, 0],
    [15, 229],
    [30.719, 0],
    [48.09, 0],
    [56, 100],
    [76, 0],
  ]),
  comp_4: sparkle(
    22,
    142,
    [282.807, 116.078],
    [
      [35.517, 0],
      [40, 250],
      [46, 250],
      [51, 0],
    ],
  ),
} as const;

/** Shows one kind of sparkle again, at another position and from another frame on. */
const copy = (
  index: number,
  scene: keyof typeof KINDS,
  at: Point,
  start: number,
  scale: Layer['scale'] = 100,
): Layer => ({
  name: 's',
  index,
  scene,
  at,
  anchor: MIDDLE,
  scale,
  start,
  from: start,
  to: start + 120,
});

/**
 * A scale other than 100 also stretches a sparkle's distance from the middle. In copy 2, `comp_1`
 * starts 274.8 right of and 359.9 above the middle; times 1.27 that is 349 and 457, so it appears
 * near [481, 661]. That is why `at` may lie outside the field.
 */
const field: Layer[] = [
  copy(2, 'comp_1', [132, 1118], 72, 127),
  copy(3, 'comp_1', [956, 996], 14, 127),
  copy(4, 'comp_1', [844, 758], 27, 127),
  copy(5, 'comp_1', [548, 676], 34, 127),
  copy(6, 'comp_1', [712, 778], 61, 127),
  copy(7, 'comp_1', [448, 390], -18, 127),
  copy(8, 'comp_1', [150, 636], 54, 127),
  copy(9, 'comp_1', [-144, 864], 70, [72.7, 165.941]),
  copy(10, 'comp_1', [872, 398], 17, 127),
  copy(11, 'comp_2', [1078, 696], 12),
  copy(12, 'comp_2', [1058, 416], 14),
  copy(13, 'comp_2', [1778, 236], 22),
  copy(14, 'comp_2', [860, 244], 10),
  copy(15, 'comp_2', [720, 404], 0),
  {
    index: 16,
    ...sparkle(-1, 170, drift(8, 93, [222.807, 316.078], 370), [
      [14, 0],
      [18, 200],
      [33.719, 0],
      [51.09, 0],
      [59, 100],
      [79, 0],
    ]),
  },
  copy(17, 'comp_3', [830, 478], 6),
  copy(18, 'comp_3', [816, 248], 12),
  copy(20, 'comp_3', [1517.519, 708.165], 24),
  copy(21, 'comp_3', [1617.519, 728.165], 5),
  copy(24, 'comp_3', [1420, 824], 2),
  copy(25, 'comp_3', [720, 404], 0),
  copy(26, 'comp_1', [1104, 942], 6),
  copy(27, 'comp_1', [-228, 604], 0),
  copy(28, 'comp_1', [372, 564], 0),
  {
    index: 29,
    ...sparkle(-29, 142, drift(0, 65, [768.807, 218.078], 224), [
      [0, 0],
      [4, 200],
      [19.719, 0],
      [37.09, 0],
      [45, 100],
      [65, 0],
    ]),
  },
  {
    index: 30,
    ...sparkle(
      58,
      178,
      [984.807, 536.078],
      [
        [71.517, 0],
        [76, 200],
        [82, 200],
        [87, 0],
      ],
    ),
  },
  {
    index: 31,
    ...sparkle(
      14,
      134,
      [84.807, 642.078],
      [
        [27.517, 0],
        [32, 250],
        [38, 250],
        [43, 0],
      ],
    ),
  },
  copy(32, 'comp_4', [900, 984], 37),
  copy(33, 'comp_4', [860, 344], 11),
  copy(34, 'comp_4', [720, 404], 0),
];

/**
 * Shared by both halves. Their `moment` tracks are in seconds: frame 119 / 29.867 gives 3.984, and
 * the lower half begins at 0.067, which is frame 2.
 */
const half = { name: 'b', scene: 'comp_0', anchor: MIDDLE };

/** Stars that twinkle and sink. The lower half mirrors the upper one, two frames ahead. */
export const starLoop = () =>
  documentOf({
    version: '5.9.0',
    rate: 29.867,
    name: 'b',
    width: 1440,
    height: 1408,
    frames: 136,
    scenes: [
      { id: 'comp_0', name: 'b', ...FIELD, layers: field },
      ...Object.entries(KINDS).map(([id, kind]) => ({ id, name: 's', ...FIELD, layers: [kind] })),
    ],
    layers: [
      {
        ...half,
        from: -2,
        to: 147,
        start: -2,
        at: [760, 957.803],
        scale: [-100, 100],
        moment: keys([0, 0.067, linear], [117, 3.984, linear], [118, 0.033, linear], [136, 0.636]),
      },
      {
        ...half,
        to: 149,
        at: [720, 437.803],
        moment: keys([0, 0, linear], [119, 3.984]),
      },
    ],
  });
