/*
 * Builds four face animations, each with a length in frames, a motion of the whole head and a
 * drawing whose named parts move. Where a part has its own piece of the ivory edge, the same
 * motion goes to the part and to the edge list, so that the outline stays with it. Motions in a
 * list are matched to elements by position, so their order must follow the drawing.
 */
import { easeIn, easeOut, easeWithOvershoot, type Key, keys, linear } from '../lottie';
import { type Face, FOOT, shaking } from './face';
import { animated, type Motion } from './moving';

/**
 * Invisible until frame 20, as the first scale is 0. It then grows to 118 while it drifts right
 * and up, and fades from frame 46.
 */
const breath: Motion = {
  pivot: [72, 68],
  move: [
    [22, -4, 0, easeOut],
    [66, 13, -6],
  ],
  scale: keys([20, 0, easeOut], [38, 100, linear], [66, 118]),
  opacity: keys([46, 100, linear], [66, 0]),
};
const sweat: Motion = {
  move: [
    [0, 4, -8, easeIn],
    [44, -5, 12],
  ],
  opacity: keys([0, 0, linear], [6, 100, linear], [34, 100, linear], [44, 0]),
};

/**
 * `animated` puts a still motion before the edge list, so the second edge element follows `sweat`
 * and the third follows `breath`.
 */
export const relief: Face = {
  frames: 90,
  head: {
    pivot: FOOT,
    scale: keys([0, [100, 100]], [16, [97, 105]], [42, [105, 95]], [70, [100, 100]]),
    move: [
      [16, 0, 0],
      [42, 0, 4],
      [80, 0, 3],
    ],
  },
  shapes: animated(
    'sm_relief',
    {
      sweat,
      puff: breath,
      brows: {
        move: [
          [0, 0, 3],
          [16, 0, -2],
          [42, 0, 2],
        ],
      },
      mouth: { pivot: [52, 66], scale: keys([0, 40], [20, 45], [30, 105], [60, 80]) },
    },
    [sweat, breath],
  ),
};

const widening = (pivot: readonly [number, number]): Motion => ({
  pivot,
  scale: keys([0, 78, easeWithOvershoot], [12, 112], [30, 100]),
});
const shrinking = (pivot: readonly [number, number]): Motion => ({
  pivot,
  scale: keys([0, 110], [12, 80]),
});

/**
 * The first two eye elements widen and the last two shrink around the same centres. The head is
 * stretched near the top of its jump and squashed on its return at frame 20.
 */
export const shocked: Face = {
  frames: 78,
  head: {
    pivot: FOOT,
    move: [[2, 0, 0, easeOut], [10, 0, -9, easeIn], [20, 0, 0], ...shaking(1, 3, 30, 10)],
    scale: keys([0, [104, 92]], [8, [94, 108]], [20, [106, 93]], [27, [100, 100]]),
  },
  shapes: animated('sm_shocked', {
    eyes: [widening([33, 40]), widening([63, 40]), shrinking([33, 40]), shrinking([63, 40])],
    brows: {
      move: [
        [0, 0, 7],
        [12, 0, -1],
      ],
    },
    mouth: { pivot: [48, 57], scale: keys([10, [60, 16], easeWithOvershoot], [26, [100, 104]]) },
  }),
};

/**
 * Two equal steps in a row make a pause: the offset stays 7 from frame 11 to 24. With one of them
 * missing, it would drift instead.
 */
const glance: Motion = {
  move: [
    [8, 0, 0],
    [11, 7, 0],
    [24, 7, 0],
    [27, 0, 0],
    [38, 0, 0],
    [41, 7, 0],
    [52, 7, 0],
    [55, 0, 0],
    [66, 0, 0],
    [69, 7, 0],
  ],
};
const temple: Motion = {
  move: [
    [0, -2, -6, easeIn],
    [54, 4, 22],
  ],
  opacity: keys([0, 0, linear], [6, 100, linear], [46, 100, linear], [54, 0]),
};

/**
 * The 27 mouth keys lie 3 frames apart, from 0 to 78, and alternate between heights 104 and 88.
 */
export const anxious: Face = {
  frames: 84,
  head: { pivot: FOOT, move: shaking(0.9, 2, 4, 36) },
  shapes: animated(
    'sm_anxious',
    {
      eyes: [{}, {}, glance, glance],
      mouth: {
        pivot: [48, 68],
        scale: keys(
          ...Array.from(
            { length: 27 },
            (_, index): Key => [index * 3, [100, index % 2 ? 88 : 104]],
          ),
        ),
      },
      sweat: temple,
    },
    [temple],
  ),
};

/**
 * Rises twice. The jump back to the start takes one frame, 42 to 43, and opacity is 0 at both ends
 * to hide it.
 */
const dream: Motion = {
  pivot: [73, 20],
  move: [
    [4, -7, 12, easeOut],
    [42, 6, -8, linear],
    [43, -7, 12, easeOut],
    [84, 6, -8],
  ],
  scale: keys([4, 30, easeOut], [42, 108, linear], [43, 30, easeOut], [84, 108]),
  opacity: keys(
    [4, 0, linear],
    [10, 100, linear],
    [32, 100, linear],
    [42, 0, linear],
    [43, 0, linear],
    [50, 100, linear],
    [74, 100, linear],
    [84, 0],
  ),
};

export const sleepy: Face = {
  frames: 90,
  head: {
    pivot: FOOT,
    turn: keys([0, 0], [44, -13, easeOut], [51, 5], [58, 0], [90, -8]),
    move: [
      [0, 0, 0],
      [44, 0, 4, easeOut],
      [51, 0, -3],
      [58, 0, 0],
      [90, 0, 3],
    ],
  },
  shapes: animated(
    'sm_sleepy',
    {
      zzz: dream,
      mouth: { pivot: [49, 65], scale: keys([0, 70], [22, 112], [44, 70], [66, 112], [88, 70]) },
    },
    [dream],
  ),
};
