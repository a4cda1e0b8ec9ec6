/*
 * Builds a badge with the words "Best score" as a Lottie animation of 53 frames at 30 per second.
 * Layers refer to each other by `index` and `parent`: the invisible layer 5 places and enlarges
 * the badge, 13 and 14 hang from it and open with the same track, and the thumb, words, shadow and
 * white outline follow one of those two. A layer with matte 'source' cuts out the 'shown' layer
 * right after it, so such pairs must stay together in the list.
 */
import { box, ellipse, fill, gradient, group, keys, line, path } from '../lottie';
import { documentOf, type Layer } from '../lottieDocument';
import { outlinesOf } from '../png';
import { drawing, lettering } from '../svg';

const WHITE = '#FFFFFF';
/**
 * GOLD to NIGHT are, in this order, the stops of the badge's moving gradient, which then returns
 * through PLUM to VIOLET. Its start travels from x = -615 to 80 while its end stays at 287.
 * Everything left of the start is gold, so by frame 25 the whole badge, whose right edge is at
 * 51.452, has turned gold.
 */
const GOLD = '#FFBB0F';
const CLAY = '#B67262';
const VIOLET = '#6D2AB6';
const PLUM = '#421B6F';
const NIGHT = '#170C29';

/** A bar with round ends and its centre at (0, 0). */
const bar = (width: number, height: number) => box(-width / 2, -height / 2, width, height, height);
/**
 * Layer 5 enlarges this by 600 percent, so it covers about 617 by 104 pixels of the 640 by 194
 * document.
 */
const badge = bar(102.904, 17.298);
const rim = bar(103.856, 18.262);

/**
 * Drawn around (0, 0), so that it grows and turns about its own middle.
 */
const SPARKLE =
  'M-.191 4.225C-.5 1.6 -2 .4 -4.939 .175C-2 -.1 -.5 -1.5 -.226 -4.225C.1 -1.5 1.5 -.1 4.211 .078C1.5 .3 .1 1.6 -.12 4.225z';

/** A hand with its thumb up. It rotates around (0, 0), the right edge of its cuff. */
const thumbsUp = [
  group([
    path(
      'M.9 -2.9L3.3 -8.2C3.5 -8.700 4.300 -8.900 4.900 -8.500C5.700 -8 5.900 -7.200 5.700 -6.300L5.200 -3.900H8.300C9.300 -3.900 9.700 -3.100 9.500 -2.200L8.300 1C8.100 1.600 7.600 1.900 7 1.900H2.600C1.800 1.900 .9 1.500 .9 .8z',
    ),
    fill('#FFC636'),
  ]),
  group([box(-2.2, -3.103, 2.2, 6.206, 0.7), fill('#FFC636'), line('#FFC638', 0.966)]),
];

/** Scale of a shape that grows from a horizontal line to its full height. */
const opening = keys([0, [100, 0], [0.333, 0, 0.09, 1]], [4, [100, 100]]);
/**
 * Shared by the dark copy of the badge and its white outline, so that both appear together. It
 * begins at frame 25, which is also the `from` of `LATE`.
 */
const fading = keys([25, 0, [0.167, 0.167, 0.833, 0.833]], [29, 100]);

/**
 * Both `to` values lie beyond the 53 frames, so these layers stay until the end.
 */
const LONG = { to: 80, start: -9 };
const LATE = { from: 25, to: 105, start: 16 };

/** The words "Best score" as outlines, scaled to a width and centred on `middle`. */
function label(width: number, middle: readonly [number, number]): object[] {
  // Size and position are provisional, because the outlines are measured and rescaled below. The
  // colour on screen comes from the `fill` there, not from NIGHT here.
  const words = lettering('Best score', { x: 0, y: 0, size: 10, fill: NIGHT, anchor: 'start' });
  const outlines = outlinesOf(drawing(1, 1, words));
  // Reads two numbers with a space between them as x and y, so 'L3 4.5' gives 3 and 4.5. This
  // needs absolute coordinates written in pairs. Control points of curves count as well.
  const points = [...outlines.matchAll(/(-?[\d.]+) (-?[\d.]+)/g)];
  // Group 1 of a match is x and group 2 is y, so the result must be read as left, right, top,
  // bottom. The points (1, 2) and (5, -3) give 1, 5, -3, 2.
  const [left, right, top, bottom] = [1, 2].flatMap((axis) => {
    const values = points.map((point) => Number(point[axis]));
    return [Math.min(...values), Math.max(...values)];
  }) as [number, number, number, number];
  // The middle of the measured box lands on `middle`. Outlines 50 units wide would need a scale of
  // 139.058 percent to reach a width of 69.529. The words change from white to dark between frames
  // 23 and 27, because the badge behind them is gold from frame 25.
  return [
    group(
      [
        path(outlines),
        fill([
          [23, WHITE],
          [27, NIGHT],
        ]),
      ],
      {
        at: middle,
        anchor: [(left + right) / 2, (top + bottom) / 2],
        scale: (width / (right - left)) * 100,
      },
    ),
  ];
}

/**
 * A sparkle has no parent, so `at` is in pixels of the document. Scale 0 hides it at both ends of
 * its track: the first grows from frame 18, the second from frame 15, and both are gone at frame
 * 36.
 */
const sparkle = (index: number, at: readonly [number, number], scale: Layer['scale']): Layer => ({
  name: 's',
  index,
  to: 80,
  at,
  turn: 270,
  scale,
  shapes: [group([path(SPARKLE), fill(WHITE)])],
});

/** Badge for the player's best game in a league: it opens, turns gold from the left, and glints. */
export const bestScore = () =>
  documentOf({
    version: '5.9.0',
    name: 'b',
    width: 640,
    height: 194,
    rate: 30,
    frames: 53,
    layers: [
      sparkle(
        1,
        [100.824, 30.546],
        keys(
          [18, 0, [0.333, 0, 0.193, 1]],
          [26, 554.288, [0.964, 0, 0, 1]],
          [29, 675.781, [0.735, 0, 0.438, 1]],
          [36, 0],
        ),
      ),
      sparkle(
        2,
        [148.162, 69.546],
        keys(
          [15, 0, [0.333, 0, 0.193, 1]],
          [23, 1309.781],
          [26, 1309.781, [0.735, 0, 0.438, 1]],
          [36, 0],
        ),
      ),
      { name: 'N', index: 5, ...LONG, at: [320.509, 128.639], scale: 600, opacity: 0 },
      {
        name: 't',
        index: 6,
        parent: 13,
        to: 80,
        start: -6,
        at: [-43.372, 1.758],
        turn: keys([5, 0, [0.333, 0, 0, 1]], [13, -81, [0.788, 0, 0.68, 1]], [19, 0]),
        shapes: thumbsUp,
      },
      {
        name: 'y',
        index: 7,
        parent: 5,
        ...LONG,
        matte: 'source',
        at: [0.478, -0.658],
        scale: opening,
        shapes: [group([badge, fill('#FFBA0C')])],
      },
      {
        name: 'p',
        index: 8,
        parent: 13,
        ...LONG,
        matte: 'shown',
        at: [-40.178, 0.199],
        scale: [100, 119.361],
        shapes: [group([bar(22.868, 17.298), fill(VIOLET)])],
      },
      {
        name: 'y',
        index: 9,
        parent: 5,
        ...LONG,
        from: 4,
        matte: 'source',
        at: [-0.022, 0.009],
        scale: [101, 110],
        shapes: [group([badge, fill('#FFBA0C')])],
      },
      {
        name: 's',
        index: 10,
        from: 1,
        to: 65,
        start: 12.209,
        matte: 'shown',
        blend: 'overlay',
        at: keys([4.174, [-195.5, -393.5], [0.333, 0, 0.667, 1]], [51, [1042.5, 652.5]]),
        shapes: [
          group([
            ellipse(0, 0, 900),
            gradient(
              'linear',
              [-289.408, -302.554],
              [292.41, 306.2],
              [0.249, 0.412, 0.521, 0.528, 0.539, 0.709, 0.791].map((offset) => [offset, WHITE]),
              [
                [0.338, 0],
                [0.508, 0.5],
                [0.523, 1],
                [0.546, 1],
                [0.548, 1],
                [0.584, 0.5],
                [0.753, 0],
              ],
            ),
          ]),
        ],
      },
      { name: 'b', index: 11, parent: 14, ...LONG, shapes: label(69.529, [9.635, -0.491]) },
      {
        name: 'm',
        index: 12,
        parent: 5,
        ...LONG,
        matte: 'source',
        at: [0.478, -0.658],
        shapes: [group([badge, fill('#FFBA0C')])],
      },
      {
        name: 'c',
        index: 13,
        parent: 5,
        ...LONG,
        matte: 'shown',
        at: [0.478, -0.658],
        scale: opening,
        shapes: [
          group([
            badge,
            gradient(
              'linear',
              keys(
                [-2, [-615, 0], [0.167, 0.167, 0.667, 1]],
                [16, [-302.248, 0], [0.333, 0, 0.667, 1]],
                [25, [80, 0]],
              ),
              [287, 0],
              [
                [0, GOLD],
                [0, GOLD],
                [0, GOLD],
                [0.039, CLAY],
                [0.303, VIOLET],
                [0.37, PLUM],
                [0.602, NIGHT],
                [0.801, PLUM],
                [0.999, VIOLET],
              ],
              [],
            ),
          ]),
        ],
      },
      { name: 'y', index: 14, parent: 5, ...LONG, at: [0.478, -0.658], scale: opening },
      {
        name: 's',
        index: 15,
        parent: 14,
        ...LATE,
        at: [-0.955, 1.138],
        opacity: fading,
        shapes: [group([badge, fill(NIGHT)])],
      },
      {
        name: 'w',
        index: 16,
        parent: 14,
        ...LATE,
        at: [-0.478, 0.658],
        opacity: fading,
        shapes: [group([rim, line(WHITE, 2)])],
      },
      {
        name: 'w',
        index: 17,
        parent: 14,
        ...LONG,
        matte: 'source',
        at: [-0.478, 0.491],
        shapes: [group([rim, line(WHITE, 2)])],
      },
      {
        name: 's',
        index: 18,
        from: -8,
        to: 74,
        start: -43,
        matte: 'shown',
        at: [320.509, 206.859],
        anchor: [-321.277, 23.577],
        scale: 33.143,
        turn: 19,
        shapes: [
          group(
            [
              ellipse(0, -33, 374.366, 333.015),
              gradient(
                'linear',
                sheen(
                  [-194.474, -59.018],
                  [-0.843, -123.03],
                  [120.465, -169.779],
                  [228.309, -77.429],
                ),
                sheen(
                  [-270.608, -59.709],
                  [-153.483, 69.048],
                  [-43.134, 35.885],
                  [168.474, -90.119],
                ),
                [
                  [0.315, VIOLET],
                  [0.505, '#B6946A'],
                  [0.689, '#FFFF1E'],
                ],
                [
                  [0.067, 0],
                  [0.137, 0.5],
                  [0.34, 1],
                  [0.476, 1],
                  [0.621, 1],
                  [0.827, 0.5],
                  [0.996, 0],
                ],
              ),
            ],
            { at: [-373.008, 38.684], scale: [550.546, 528.835] },
          ),
        ],
      },
    ],
  });

/** Moves one end of the rim's gradient through four positions, so that the light runs along it. */
function sheen(...places: (readonly [number, number])[]) {
  // One frame for each place, in rising order. A fifth place would get frame 0 and break that
  // order. Both ends of the gradient use these frames, so they move in step.
  const frames = [7, 23, 30, 38];
  return keys(
    ...places.map((at, index) => [frames[index] ?? 0, at, [0.333, 0, 0.667, 1]] as const),
  );
}
