/*
 * Builds the layers of three friendly throws. In each, the drawing flies along a path to a spot
 * near the receiver's centre, and a separate drawing, split into a main piece and small extras,
 * takes over there. Unlike the throws that burst, these leave no trail. The main piece has to come
 * first in its drawing, because the rest is treated as petals or sparks.
 */
import { easeIn, easeOut, easeWithOvershoot, keys } from '../lottie';
import type { Layer } from '../lottieDocument';
import { animated, centredOn, type Motion, moving, type Point } from './moving';
import { partOf, readDrawing, shapeOf } from './svgShapes';
import {
  drawn,
  flying,
  LANDING,
  landed,
  middleOf,
  nearing,
  pathBetweenPlayers,
  piecesOf,
  sparkling,
  type Throw,
} from './throwParts';

const opening: Motion = { pivot: [49, 33], scale: keys([0, 62], [LANDING, 100]) };

export function flower({ from, to }: Throw): Layer[] {
  // Both the end of the flight and the pivot of the landed rose, so that it bounces around the
  // point where it arrived.
  const spot: Point = [-17, 10];
  const way = pathBetweenPlayers(from, to, spot, { lift: 26 });
  const [rose, ...petals] = piecesOf('tw_flower');
  // Each petal starts nearer to the centre and three frames after the previous one. One with its
  // middle at x = 20 is first shifted by -12, to 8, then settles and sways down, with neighbours
  // swaying in opposite directions. Frames must ascend: 30 + 2 × index stays below 50 only for up
  // to ten petals.
  const fallen = petals.map((petal, index) => {
    const side = index % 2 ? -1 : 1;
    const [x, y] = middleOf(petal);
    return moving([shapeOf(petal)], {
      pivot: [x, y],
      move: [
        [4 + 3 * index, -0.6 * x, -0.5 * y, easeOut],
        [16 + 3 * index, 0, -4],
        [30 + 2 * index, 7 * side, 8],
        [50, -3 * side, 22],
      ],
      scale: keys([4 + 3 * index, 0, easeOut], [14 + 3 * index, 100]),
      turn: keys([4, 0], [18, 40 * side], [34, -50 * side], [50, 30 * side]),
    });
  });
  return [
    landed(to, [
      ...fallen,
      moving(drawn(rose ? [rose] : []), {
        pivot: spot,
        scale: keys([0, 88, easeWithOvershoot], [14, 116], [26, 100]),
        turn: keys([0, 0], [10, 14], [20, -9], [30, 4], [38, 0]),
      }),
    ]),
    flying(way, [
      moving(animated('tw_flower', { bloom: opening }, [{}, opening]), {
        ...centredOn([48, 48]),
        scale: nearing(58, 37),
        turn: keys([0, -196], [LANDING, -16]),
      }),
    ]),
  ];
}

export function kudos({ from, to }: Throw): Layer[] {
  const spot: Point = [23, 9];
  // The approach point lies 60 below the target, as y grows downwards, so the thumb arrives from
  // below.
  const way = pathBetweenPlayers(from, to, spot, { approach: [8, 60] });
  const [thumb, ...sparks] = piecesOf('tw_kudos');
  return [
    landed(to, [
      moving(drawn(thumb ? [thumb] : []), {
        pivot: [16, 24],
        turn: keys([0, 0], [6, 24], [13, -14], [20, 4], [26, 0]),
        scale: keys([0, 96], [6, 88, easeWithOvershoot], [14, 124], [24, 100]),
      }),
      ...sparkling(sparks, 10),
    ]),
    flying(way, [
      moving(animated('tw_kudos'), {
        ...centredOn([48, 48]),
        scale: nearing(60, 44),
        turn: keys([0, -50], [20, 20], [LANDING, 8]),
      }),
    ]),
  ];
}

export function laddoo({ from, to }: Throw): Layer[] {
  const spot: Point = [0, 20];
  const [pile, ...sparks] = piecesOf('tw_laddoo');
  const edge = readDrawing('tw_laddoo').children.find(({ attributes }) => attributes.id === 'edge');
  // Each outline gets the attributes of its group too. If the group is missing, the list is empty
  // and the parts fly without outlines.
  const edges = edge?.children.map((piece) => shapeOf(piece, edge.attributes)) ?? [];
  // The plate is thrown first. `edge` is the index of the part's outline in the drawing.
  const hops = [
    { part: 'top', edge: 0, start: 17 },
    { part: 'right', edge: 2, start: 12 },
    { part: 'left', edge: 1, start: 6 },
    { part: 'plate', edge: 3, start: 0 },
  ].map(({ part, edge: index, start }): Layer => {
    // Gives all parts the same flight time, LANDING - 17. The plate therefore arrives 17 frames
    // early, the left part 11, the right part 5, and the top exactly at LANDING. `to` below keeps
    // the early ones in place until the pile takes over. The flight must last longer than 10
    // frames, or the scale keyframes get out of order.
    const end = start + LANDING - 17;
    const way = pathBetweenPlayers(from, to, spot, { start, end, lift: 34 });
    return flying(
      way,
      [
        moving([partOf('tw_laddoo', part), edges[index] ?? {}], {
          ...centredOn([48, 48]),
          scale: keys([start, 26], [start + 10, 54, easeIn], [end, 36]),
        }),
      ],
      { to: LANDING },
    );
  });
  return [
    landed(to, [
      ...sparkling(sparks, 6),
      moving(drawn(pile ? [pile] : []), {
        pivot: [0, 34],
        scale: keys([0, [108, 88]], [7, [95, 108]], [14, [102, 98]], [20, [100, 100]]),
      }),
    ]),
    ...hops,
  ];
}
