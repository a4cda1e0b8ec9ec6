/*
 * Defines four faces in which an expression builds up first, and hops, shaking or swings of the
 * head follow. Shapes listed first lie on top, so their order decides what covers what. The
 * motions of horns, streams and star are constants because `animated` receives each of them twice,
 * under the part's name and in its third argument, and both uses must stay in step.
 */
import { easeOut, easeWithOvershoot, fill, group, keys, linear, path } from '../lottie';
import { drop, type Face, FOOT, shaking, swingKeyframes } from './face';
import { animated, type Motion, type Step } from './moving';
import { partOf } from './svgShapes';

const horn = (pivot: readonly [number, number], turn: number): Motion => ({
  pivot,
  scale: keys([4, 0, easeWithOvershoot], [24, 100]),
  turn: keys([4, turn], [24, 0]),
});
/**
 * The horns mirror each other about x = 48: the pivots at 26 and 70 are both 22 away, and the
 * turns have opposite signs.
 */
const leftHorn = horn([26, 24], 30);
const rightHorn = horn([70, 24], -30);

/**
 * The head hops three times. Each hop ends on the frame where the next begins, and both keyframes
 * hold the same position, so nothing jumps.
 */
export const evil: Face = {
  frames: 90,
  head: {
    pivot: FOOT,
    move: [46, 56, 66].flatMap((start): Step[] => [
      [start, 0, 0],
      [start + 5, 0, -4],
      [start + 10, 0, 0],
    ]),
    turn: keys([0, 0], [26, -5], [46, -5], [76, 5]),
  },
  shapes: animated(
    'sm_evil',
    {
      horns: [leftHorn, rightHorn],
      brows: {
        move: [
          [10, 0, -6],
          [26, 0, 1],
          [32, 0, 0],
        ],
      },
      mouth: { pivot: [24, 62], scale: keys([18, [30, 34]], [42, [100, 100]]) },
    },
    [leftHorn, rightHorn],
  ),
};

/**
 * Radius of the circle around (48, 49) from which `filledTo` cuts its segments.
 */
const RIM = 34.6;

/** Colours the face red below `y`. Several of these let the red rise from the chin. */
function filledTo(y: number, from: number): object {
  // Half the chord at height `y`. For y = 78 it is √(34.6² − 29²) ≈ 18.9, so the arc runs from x ≈
  // 29.1 to 66.9. `y` must lie between 14.4 and 83.6, otherwise the root is NaN. Above the centre,
  // the part below `y` is more than half the circle and needs the large arc.
  const half = Math.sqrt(RIM ** 2 - (49 - y) ** 2);
  const isLarge = y < 49 ? 1 : 0;
  const d = `M${48 - half} ${y}A${RIM} ${RIM} 0 ${isLarge} 0 ${48 + half} ${y}z`;
  return group([path(d), fill('#FF6038')], { opacity: keys([from, 0, linear], [from + 4, 100]) });
}

const angryParts = animated('sm_angry', {
  brows: {
    move: [
      [0, 0, -5],
      [26, 0, 1],
    ],
  },
  mouth: {
    pivot: [48, 68],
    scale: keys([0, [80, 50]], [24, [100, 100]]),
    move: shaking(1, 3, 28, 14),
  },
});
const HEAD_AND_EDGE = 2;

/**
 * The fill at y = 78 starts at frame 2 and the one at y = 20 at frame 20, so the red climbs. The
 * last fill is opaque at 24, when the real head starts to fade in over them. It is complete at 28,
 * as the shaking begins. The head of `sm_happy` lies beneath and shows until the red covers it.
 */
export const angry: Face = {
  frames: 84,
  head: {
    pivot: FOOT,
    move: shaking(4, 4, 28, 10),
    scale: keys([0, [100, 100]], [26, [105, 105]], [74, [100, 100]]),
  },
  shapes: [
    ...angryParts.slice(0, -HEAD_AND_EDGE),
    group([angryParts.at(-HEAD_AND_EDGE) ?? {}], { opacity: keys([24, 0, linear], [28, 100]) }),
    ...[20, 30, 40, 50, 60, 70, 78].map((y, index) => filledTo(y, 20 - 3 * index)),
    partOf('sm_happy', 'head'),
    angryParts.at(-1) ?? {},
  ],
};

/**
 * Grows downwards from y = 45, where the pivot holds the upper end, and then pulses by a few per
 * cent.
 */
const stream = (x: number): Motion => ({
  pivot: [x, 45],
  scale: keys(
    [8, [70, 0], easeOut],
    [32, [100, 100]],
    [50, [100, 106]],
    [68, [100, 98]],
    [90, [100, 106]],
  ),
});
const leftStream = stream(27.5);
const rightStream = stream(68.5);

/**
 * The third motion of the tears falls from -3 to 8 four times and jumps back within one frame. The
 * last drop starts at 68 and has faded by 88, just before the end.
 */
export const cry: Face = {
  frames: 90,
  head: {
    pivot: FOOT,
    move: [
      [0, 0, -3],
      [36, 0, 3],
    ],
    turn: keys(...swingKeyframes(3, 8, 36, 5)),
  },
  shapes: [
    drop(24, 88, 44, -20),
    drop(72, 88, 50, 20),
    drop(24, 88, 64, -22),
    drop(72, 88, 68, 22),
    ...animated(
      'sm_cry',
      {
        tears: [
          leftStream,
          rightStream,
          {
            opacity: keys([24, 0, linear], [34, 100]),
            move: [
              [34, 0, -3],
              [46, 0, 8],
              [47, 0, -3],
              [60, 0, 8],
              [61, 0, -3],
              [74, 0, 8],
              [75, 0, -3],
              [88, 0, 8],
            ],
          },
        ],
        mouth: {
          pivot: [48, 66],
          scale: keys([0, [70, 40]], [22, [100, 100]]),
          move: shaking(1.4, 4, 10, 16),
        },
        brows: {
          move: [
            [0, 0, 3],
            [20, 0, -1],
          ],
        },
      },
      [leftStream, rightStream],
    ),
  ],
};

/**
 * Offsets from the star's drawn place, in steps of 36°. It starts at (0, 0) on frame 16, passes
 * over the top to x = 68 on frame 41, returns below to 0 on frame 66 and ends a fifth of a turn
 * later on frame 76.
 */
const ORBIT = Array.from({ length: 13 }, (_, index) => {
  const angle = Math.PI + (index * Math.PI) / 5;
  return { frame: 16 + index * 5, x: 34 * (1 + Math.cos(angle)), y: 8 * Math.sin(angle) };
});
const star: Motion = {
  pivot: [14, 15],
  move: ORBIT.map(({ frame, x, y }): Step => [frame, x, y, linear]),
  scale: keys([4, 0, easeWithOvershoot], [16, 100]),
  turn: keys([16, 0, linear], [76, 300]),
};

export const ouch: Face = {
  frames: 78,
  head: {
    pivot: FOOT,
    scale: keys(
      [0, [100, 100], easeOut],
      [5, [117, 76]],
      [15, [92, 110]],
      [23, [104, 96]],
      [31, [100, 100]],
    ),
    turn: keys(...swingKeyframes(5, 9, 31, 4)),
  },
  shapes: animated(
    'sm_ouch',
    { star, plaster: { pivot: [64, 22], scale: keys([18, 0, easeWithOvershoot], [30, 100]) } },
    [star],
  ),
};
