/*
 * Builds the layers of two throws, a knife and a cannon shot, from a flight path between two
 * profile images and a drawing of the result. Keyframes inside `landed` count from the landing,
 * because it delays them by `LANDING`; those of the flying and cannon layers count from the start
 * of the animation. `side` is 1 when the target is to the right or level and -1 when it is to the
 * left, and mirrors offsets and drawings.
 */
import { easeIn, easeOut, ellipse, fill, type Key, keys, line, linear } from '../lottie';
import type { Layer } from '../lottieDocument';
import { IMAGE_CENTRES, pointed } from './flight';
import { animated, centredOn, moving } from './moving';
import {
  drawn,
  FRAMES,
  flying,
  LANDING,
  landed,
  nearing,
  pathBetweenPlayers,
  piecesOf,
  plus,
  type Throw,
  trailOf,
} from './throwParts';

/**
 * Frames left after the landing, 90 - 36 = 54, for keys that count from the landing.
 */
const GONE = FRAMES - LANDING;

export function knife({ from, to }: Throw): Layer[] {
  // The knife hits the image on the side that faces the thrower.
  const side = IMAGE_CENTRES[to][0] < IMAGE_CENTRES[from][0] ? -1 : 1;
  // For a target on the right this ends 29 left of and 29 above its centre.
  const way = pathBetweenPlayers(from, to, [-29 * side, -29], { approach: [-40 * side, -40] });
  // Relies on the order in the drawing, lowest element first. A missing element gives an empty
  // group.
  const [lines, blade] = piecesOf('tw_knife');
  // Swings to alternating sides, ever smaller, with a key every 3 frames: 15 at frame 3, -12 at
  // frame 6, and rest at frame 24.
  const quivers: Key[] = [0, 15, -12, 9, -7, 5, -3, 2, 0].map((turn, index) => [index * 3, turn]);
  return [
    landed(
      to,
      [
        moving(drawn(blade ? [blade] : []), { pivot: [-13, -13], turn: keys(...quivers) }),
        moving(drawn(lines ? [lines] : []), {
          opacity: keys([0, 100, linear], [18, 100, linear], [26, 0]),
          scale: keys([0, 90], [8, 108], [16, 96], [26, 104]),
        }),
      ],
      LANDING,
      { scale: [100 * side, 100] },
    ),
    flying(
      way,
      [
        moving(animated('tw_knife'), {
          ...centredOn([48, 48]),
          scale: nearing(60, 50),
        }),
      ],
      { turn: pointed(way, -45) },
    ),
  ];
}

export function cannon({ from, to }: Throw): Layer[] {
  // Frame of the shot, on which the ball's path, the flash, the recoil and the wheel depend. It
  // must stay below 22, the next key of the ball's scale. The sound has its own copy of this time.
  const SHOT = 9;
  const side = IMAGE_CENTRES[to][0] < IMAGE_CENTRES[from][0] ? -1 : 1;
  // Starts at the muzzle, where the flash appears too. The end, 25 above the centre, is where the
  // landed ball lies, so the change of layers doesn't show as a jump.
  const way = pathBetweenPlayers(from, to, [0, -25], {
    from: plus(IMAGE_CENTRES[from], [20 * side, -20]),
    start: SHOT,
    lift: 70,
  });
  const pieces = piecesOf('tw_cannon');
  // The first four elements must be the smoke; the rest form the ball, which is drawn both in
  // flight and after landing.
  const smoke = pieces.slice(0, 4);
  const ball = pieces.slice(4);
  return [
    landed(to, [
      moving(drawn(ball), {
        pivot: [0, -25],
        move: [
          [0, 0, 0, easeOut],
          [7, 0, -9, easeIn],
          [14, 0, 0],
          [18, 0, -3],
          [22, 0, 0],
        ],
        turn: keys([0, 0], [30, 90]),
      }),
      moving(drawn(smoke), {
        pivot: [0, -5],
        scale: keys([0, 45, easeOut], [14, 100, linear], [GONE, 116]),
        opacity: keys([28, 100, linear], [46, 0]),
      }),
    ]),
    flying(way, [
      moving(drawn(ball), {
        ...centredOn([0, -25]),
        scale: keys([SHOT, 80], [22, 150, easeIn], [LANDING, 100]),
      }),
    ]),
    ...trailOf(way),
    {
      name: 'cannon',
      to: LANDING + 6,
      at: IMAGE_CENTRES[from],
      scale: [100 * side, 100],
      opacity: keys([0, 0, linear], [3, 100, linear], [LANDING - 4, 100, linear], [LANDING + 5, 0]),
      shapes: [
        // Muzzle flash.
        moving([ellipse(0, 0, 16), line('#F09A14', 4), fill('#FFF3C4')], {
          move: [
            [SHOT, 20, -20],
            [SHOT + 6, 27, -27],
          ],
          scale: keys([SHOT - 1, 0, easeOut], [SHOT + 3, 130, easeIn], [SHOT + 9, 0]),
        }),
        moving(
          animated('tw_cannon', {
            wheel: {
              pivot: [37, 68],
              turn: keys([SHOT, 0, easeOut], [SHOT + 8, -70], [SHOT + 22, 0]),
            },
          }),
          {
            pivot: [48, 48],
            scale: 56,
            move: [
              [0, -48, -48],
              [SHOT, -48, -48, easeOut],
              [SHOT + 5, -58, -44],
              [SHOT + 20, -48, -48],
            ],
            turn: keys([SHOT, 0, easeOut], [SHOT + 5, -9], [SHOT + 18, 0]),
          },
        ),
      ],
    },
  ];
}
