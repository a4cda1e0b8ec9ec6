/*
 * Defines four cheerful faces by giving the parts of a drawing motions that share the same beats
 * as the head. The timing is spread over several lists of keyframes, so moving a hop, swing or
 * impact means changing the matching frames of eyes, mouth and tears as well. Two faces also add
 * shapes that aren't in their own drawing, and there the order counts, since earlier shapes cover
 * later ones.
 */
import {
  easeIn,
  easeOut,
  easeWithOvershoot,
  ellipse,
  fill,
  type Key,
  keys,
  linear,
  path,
} from '../lottie';
import { type Face, FOOT, INK } from './face';
import { animated, type Motion, moving, type Step } from './moving';
import { partOf } from './svgShapes';

/**
 * Two hops, 12 and then 9 high. The head is squashed at frames 10 and 40, around take-off and
 * landing, and stretched in the air, while the eyes narrow to 46 % of their height during both
 * hops.
 */
export const happy: Face = {
  frames: 72,
  head: {
    pivot: FOOT,
    move: [
      [10, 0, 0, easeOut],
      [23, 0, -12, easeIn],
      [37, 0, 0],
      [45, 0, 0, easeOut],
      [56, 0, -9, easeIn],
      [68, 0, 0],
    ],
    scale: keys(
      [0, [100, 100]],
      [10, [110, 86]],
      [17, [94, 108]],
      [35, [97, 104]],
      [40, [110, 87]],
      [49, [95, 106]],
      [66, [98, 103]],
      [69, [105, 94]],
      [72, [100, 100]],
    ),
  },
  shapes: animated('sm_happy', {
    eyes: {
      pivot: [48, 41],
      scale: keys(
        [10, [100, 100]],
        [18, [106, 46]],
        [32, [106, 46]],
        [38, [100, 100]],
        [49, [106, 46]],
        [62, [106, 46]],
        [68, [100, 100]],
      ),
    },
    mouth: {
      pivot: [48, 54.5],
      scale: keys(
        [0, [100, 100]],
        [10, [92, 42]],
        [19, [104, 112]],
        [34, [100, 100]],
        [40, [92, 50]],
        [50, [104, 112]],
        [66, [100, 100]],
      ),
    },
  }),
};

/**
 * The tear flies 15 sideways and fades out within 12 frames. It jumps back at 13 while its opacity
 * is 0, which lasts until 14, and is fully visible again at 18. Starts must therefore be at least
 * 18 frames apart.
 */
const flyingTear = (side: number, starts: readonly number[]): Motion => ({
  move: starts.flatMap((start): Step[] => [
    [start, 0, 0, easeOut],
    [start + 12, side * 15, 4, linear],
    [start + 13, 0, 0],
  ]),
  opacity: keys(
    ...starts.flatMap((start): Key[] => [
      [start, 100, easeIn],
      [start + 12, 0, linear],
      [start + 14, 0, linear],
      [start + 18, 100],
    ]),
  ),
});
/**
 * Each tear leaves when the head is tilted furthest to its side: the left one at 8, 32 and 56,
 * where the turn is -12, the right one at 20 and 44, where it is 12.
 */
const leftTear = flyingTear(-1, [8, 32, 56]);
const rightTear = flyingTear(1, [20, 44]);

export const laugh: Face = {
  frames: 84,
  head: {
    pivot: [48, 64],
    turn: keys([0, 0], [8, -12], [20, 12], [32, -12], [44, 12], [56, -12], [68, 12], [80, 0]),
    move: [0, 12, 24, 36, 48, 60].flatMap((start): Step[] => [
      [start, 0, 0],
      [start + 6, 0, -3],
    ]),
  },
  shapes: animated(
    'sm_laugh',
    {
      tears: [leftTear, rightTear],
      mouth: {
        pivot: [48, 51],
        scale: keys(
          ...[0, 12, 24, 36, 48, 60].flatMap((start): Key[] => [
            [start, [100, 100]],
            [start + 6, [100, 84]],
          ]),
          [72, [100, 100]],
        ),
      },
    },
    [leftTear, rightTear],
  ),
};

/** A streak of light that moves over one lens of the glasses. */
const glint = (x: number, from: number): object =>
  moving([path(`M${x} 36h6l-6 11h-5z`), fill('#FFFFFF')], {
    move: [
      [from, -5, 0, linear],
      [from + 12, 9, 0],
    ],
    opacity: keys(
      [from, 0, linear],
      [from + 3, 95, linear],
      [from + 9, 95, linear],
      [from + 12, 0],
    ),
  });

/**
 * Falls from 44 above, hits at frame 16 slightly too low, bounces and rests at 27. In `cool`, the
 * head dips around the same time as if struck, and the streaks of light start only after that, at
 * 32 and 38.
 */
const glasses: Motion = {
  pivot: [48, 40],
  move: [
    [0, 0, -44, easeIn],
    [16, 0, 3],
    [22, 0, -2],
    [27, 0, 0],
  ],
  turn: keys([0, -14], [16, 3], [24, 0]),
};

/**
 * Relies on the glasses being the first shape. They are split off so that `cool` can put the eyes
 * directly beneath them and above the rest of the face.
 */
const [shades = {}, ...coolFace] = animated('sm_cool', {
  glasses,
  mouth: {
    pivot: [36, 66],
    scale: keys([0, [55, 60]], [26, [55, 60], easeWithOvershoot], [44, [100, 100]]),
  },
});

export const cool: Face = {
  frames: 84,
  head: {
    pivot: FOOT,
    move: [
      [15, 0, 0],
      [19, 0, 4],
      [27, 0, 0],
    ],
    turn: keys([48, 0], [58, 7], [78, 7], [84, 4]),
  },
  shapes: [
    glint(28, 32),
    glint(63, 38),
    shades,
    // The eyes are visible until the glasses cover them.
    moving([partOf('sm_happy', 'eyes')], {
      move: [
        [0, 0, 0],
        [8, 0, -2],
      ],
      opacity: keys([14, 100, linear], [16, 0]),
    }),
    ...coolFace,
  ],
};

/**
 * The open eye shrinks to 12 % of its height by frame 8. Between 7 and 8 it fades out as the third
 * shape of `eyes` fades in; the two empty motions leave the first two shapes alone. The tongue
 * wags only between 20 and 58, while it is fully out, and is pulled in from 62 as the head turns
 * back.
 */
export const cheeky: Face = {
  frames: 84,
  head: { pivot: FOOT, turn: keys([4, 0], [16, 8], [64, 8], [76, 0]) },
  shapes: [
    // The open eye. At frame 8 the winking eye of the drawing replaces it.
    moving([ellipse(62, 39.5, 11.2, 15.6), fill(INK)], {
      pivot: [62, 41],
      scale: keys([3, [100, 100]], [8, [110, 12]]),
      opacity: keys([7, 100, linear], [8, 0]),
    }),
    ...animated('sm_cheeky', {
      eyes: [{}, {}, { opacity: keys([7, 0, linear], [8, 100]) }],
      tongue: {
        pivot: [50, 60],
        scale: keys(
          [8, [90, 0], easeWithOvershoot],
          [20, [100, 100]],
          [62, [100, 100], easeIn],
          [74, [90, 0]],
        ),
        turn: keys([20, 0], [27, -13], [35, 13], [43, -13], [51, 13], [58, 0]),
      },
      mouth: { pivot: [48, 58], scale: keys([0, [90, 80]], [12, [100, 100]]) },
    }),
  ],
};
