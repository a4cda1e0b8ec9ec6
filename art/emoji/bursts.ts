/*
 * Builds the layers of three thrown emojis that break apart when they arrive. Each function
 * computes one flight path, which carries the whole drawing and also feeds the trail, and cuts a
 * splash drawing into pieces with their own motions. Pieces are picked by index, so the order of
 * the shapes in the drawings matters. If a drawing yields no splash, the lists of pieces stay
 * empty and nothing fails.
 */
import {
  easeIn,
  easeOut,
  easeWithOvershoot,
  ellipse,
  fill,
  type Key,
  keys,
  line,
  linear,
} from '../lottie';
import type { Layer } from '../lottieDocument';
import { animated, centredOn, moving, shifted } from './moving';
import {
  drawn,
  flung,
  flying,
  LANDING,
  landed,
  nearing,
  pathBetweenPlayers,
  piecesOf,
  popping,
  running,
  type Throw,
  trailOf,
} from './throwParts';

export function egg({ from, to }: Throw): Layer[] {
  // Aims 16 above the centre, and `shifted(0, -16)` below moves the splash by the same amount.
  // Change both together, or the egg breaks beside the place it flew to.
  const way = pathBetweenPlayers(from, to, [0, -16]);
  const [splash] = piecesOf('tw_egg');
  const pieces = splash?.children ?? [];
  // Pieces 6 to 13 fly off in pairs. The other slices take 0 to 2, 3 to 5 and 14 onwards; if they
  // overlapped, a piece would be drawn twice.
  const dots = [6, 8, 10, 12].map((first) => flung(pieces.slice(first, first + 2)));
  const shells = pieces.slice(14).map((shell, index) => flung([shell], index % 2 ? -150 : 150, 20));
  return [
    landed(to, [
      moving(
        [
          ...shells,
          ...dots,
          moving(drawn(pieces.slice(3, 6)), {
            pivot: [0, -2],
            scale: keys([2, 0, easeWithOvershoot], [14, 100]),
            move: [
              [22, 0, 0],
              [48, -9, 7],
            ],
          }),
          moving(drawn(pieces.slice(0, 3)), running(-13, 138)),
        ],
        {
          move: shifted(0, -16),
        },
      ),
    ]),
    flying(way, [
      moving(animated('tw_egg'), {
        ...centredOn([48, 48]),
        scale: nearing(62, 52),
        turn: keys([0, 0, linear], [LANDING, 380]),
      }),
    ]),
    ...trailOf(way),
  ];
}

export function tomato({ from, to }: Throw): Layer[] {
  const way = pathBetweenPlayers(from, to, [0, -17]);
  const [splash] = piecesOf('tw_tomato');
  const pieces = splash?.children ?? [];
  // Four groups of three, pieces 9 to 20. Piece 8 and pieces 0 to 7 get their own motions below.
  const seeds = [9, 12, 15, 18].map((first) => flung(pieces.slice(first, first + 3)));
  const drip = moving([ellipse(-15, 2, 6.4, 9), line('#430008', 2.2), fill('#F23B26')], {
    move: [
      [18, 0, 0, easeIn],
      [46, 0, 19],
    ],
    opacity: keys([16, 0, linear], [19, 100]),
  });
  return [
    landed(to, [
      moving(
        [
          ...seeds,
          moving(drawn(pieces.slice(8, 9)), {
            pivot: [2, -7],
            scale: popping,
            turn: keys([0, -50, easeWithOvershoot], [14, 0], [24, 0], [48, 24]),
            move: [
              [24, 0, 0],
              [48, 6, 5],
            ],
          }),
          moving(drawn(pieces.slice(0, 8)), running(-14, 122)),
          drip,
        ],
        {
          move: shifted(0, -17),
        },
      ),
    ]),
    flying(way, [
      moving(animated('tw_tomato'), {
        ...centredOn([48, 50]),
        scale: nearing(60, 52),
        turn: keys([0, -40, linear], [LANDING, 170]),
      }),
    ]),
    ...trailOf(way),
  ];
}

export function balloon({ from, to }: Throw): Layer[] {
  const BURST = 45;
  // The path ends at frame 34, ahead of `BURST`, which leaves time for the keyframes at 36 and 44
  // to squash the balloon and then swell it in place.
  const way = pathBetweenPlayers(from, to, [0, -19], { end: 34 });
  const [splash, ...drops] = piecesOf('tw_balloon');
  // Seven keyframes, five frames apart, alternately narrow and wide. One side is multiplied by
  // `wide` and the other divided by it, so the area stays size². At index 3, size is 62, which
  // gives about 69 wide and 55 high.
  const wobble = Array.from({ length: 7 }, (_, index): Key => {
    const size = 42 + 20 * Math.sin((index / 6) * Math.PI);
    const wide = index % 2 ? 1.12 : 0.92;
    return [index * 5, [size * wide, size / wide]];
  });
  return [
    landed(
      to,
      [
        ...drops.map((drop) => flung([drop], 0, 22)),
        moving(drawn(splash ? [splash] : []), {
          pivot: [0, -24],
          scale: keys(
            [0, [30, 60], easeWithOvershoot],
            [9, [100, 100]],
            [18, [100, 100]],
            [40, [104, 130]],
          ),
        }),
      ],
      BURST,
    ),
    flying(
      way,
      [
        moving(animated('tw_balloon'), {
          ...centredOn([48, 54]),
          scale: keys(...wobble, [36, [56, 44], easeOut], [44, [84, 78]]),
          turn: keys([0, -30], [12, 16], [24, -12], [34, 0]),
        }),
      ],
      { to: BURST },
    ),
    ...trailOf(way),
  ];
}
