import {
  easeIn,
  easeOut,
  easeWithOvershoot,
  ellipse,
  fill,
  keys,
  line,
  linear,
  type Track,
} from '../lottie';
import type { Layer } from '../lottieDocument';
import { along, type Corner, type FlightPath, flightPathOf, IMAGE_CENTRES } from './flight';
import { later, type Motion, moving, type Point } from './moving';
import { type Element, readDrawing, shapeOf } from './svgShapes';

/** Frame at which a thrown emoji lands: after 0.6 of 1.5 seconds. */
export const LANDING = 36;
export const FRAMES = 90;

/** Scale during the flight: largest halfway, as if the emoji came closer to the viewer. */
export const nearing = (size: number, end = size): Track =>
  keys([0, 0.6 * size], [LANDING / 2, 1.12 * size, easeIn], [LANDING, end]);

export interface Throw {
  from: Corner;
  to: Corner;
}

export const plus = ([x, y]: Point, [right, down]: Point): Point => [x + right, y + down];

/** Curve from one profile image to another. `spot` is the landing point, relative to its centre. */
export const pathBetweenPlayers = (
  from: Corner,
  to: Corner,
  spot: Point,
  more: Partial<Parameters<typeof flightPathOf>[0]> = {},
): FlightPath =>
  flightPathOf({
    from: IMAGE_CENTRES[from],
    to: plus(IMAGE_CENTRES[to], spot),
    start: 0,
    end: LANDING,
    ...more,
  });

/** Small balls that mark the path behind a flying emoji and disappear again. */
export const trailOf = (way: FlightPath): Layer[] =>
  way.slice(1, 7).map(({ place, frame }, index) => ({
    name: 'trail',
    from: frame + 2,
    to: frame + 18,
    at: place,
    scale: keys([frame + 2, 0, easeOut], [frame + 5, 60 + 9 * index, easeIn], [frame + 18, 0]),
    shapes: [moving([ellipse(0, 0, 8), line('#2A0F5C', 2.4), fill('#FFFFFF')])],
  }));

/** Layer with the flying emoji. Its centre in `shapes` must be (0, 0). */
export const flying = (way: FlightPath, shapes: object[], more: Partial<Layer> = {}): Layer => ({
  name: 'thing',
  from: way[0]?.frame,
  to: way.at(-1)?.frame,
  at: along(way),
  shapes,
  ...more,
});

/** Layer with the landed emoji. (0, 0) is the profile image's centre, and frame 0 the landing. */
export const landed = (
  to: Corner,
  shapes: object[],
  from = LANDING,
  more: Partial<Layer> = {},
): Layer => ({
  name: 'landing',
  from,
  at: IMAGE_CENTRES[to],
  opacity: keys([FRAMES - 10, 100, linear], [FRAMES - 1, 0]),
  shapes: later(shapes, from),
  ...more,
});

/** Returns the elements of the drawing that shows an emoji after it has landed, lowest first. */
export function piecesOf(name: string): Element[] {
  const [scene] = readDrawing(`hit/${name}`).children.filter(({ tag }) => tag === 'g');
  return scene?.children ?? [];
}

export function middleOf({ attributes }: Element): Point {
  const [, x, y] = /translate\((\S+) (\S+)\)/.exec(attributes.transform ?? '') ?? [];
  return [Number(x ?? attributes.cx ?? 0), Number(y ?? attributes.cy ?? 0)];
}

export const drawn = (pieces: readonly Element[]) =>
  [...pieces].reverse().map((piece) => shapeOf(piece));

/** Fragments that fly out of the centre and then fall. */
export function flung(pieces: readonly Element[], turn = 0, fall = 16): object {
  const [x, y] = middleOf(pieces[0] ?? { tag: '', attributes: {}, children: [] });
  return moving(drawn(pieces), {
    pivot: [x, y],
    move: [
      [0, -0.75 * x, -0.6 * y, easeOut],
      [11, 0, -3, easeIn],
      [40, 0.12 * x, fall],
    ],
    scale: keys([0, 40, easeOut], [8, 100]),
    turn: keys([0, -turn, easeOut], [11, 0, linear], [40, turn]),
    opacity: keys([26, 100, linear], [40, 0]),
  });
}

export const popping: Track = keys([0, 24, easeWithOvershoot], [11, 100]);

/** Motion of a splash that bursts open and then runs down. */
export const running = (top: number, reach: number): Motion => ({
  pivot: [0, top],
  scale: keys(
    [0, [30, 30], easeWithOvershoot],
    [10, [100, 100]],
    [22, [100, 100]],
    [48, [97, reach]],
  ),
});

/** Sparks that appear one after the other. */
export const sparkling = (sparks: readonly Element[], from: number): object[] =>
  sparks.map((spark, index) => {
    const [x, y] = middleOf(spark);
    const start = from + 3 * index;
    return moving([shapeOf(spark)], {
      pivot: [x, y],
      move: [
        [start, -0.5 * x, -0.4 * y, easeOut],
        [start + 10, 0, 0],
      ],
      scale: keys(
        [start, 0, easeWithOvershoot],
        [start + 10, 110],
        [start + 18, 70],
        [start + 26, 110],
      ),
      turn: keys([start, -60], [start + 26, 20]),
    });
  });
