import { group, type Key, keys, type Track } from '../lottie';
import { type Element, partsOf, shapeOf } from './svgShapes';

export type Point = readonly [x: number, y: number];
/** Where something is at a frame, from its place in the drawing. */
export type Step = readonly [frame: number, x: number, y: number, curve?: Key[2]];

/** How a part of a drawing moves. */
export interface Motion {
  /** Stays where it is while the part turns and grows round it. */
  pivot?: Point;
  move?: readonly Step[];
  scale?: Track;
  turn?: Track;
  opacity?: Track;
}

export function moving(shapes: readonly object[], motion: Motion = {}): object {
  const { pivot = [0, 0], move = [], ...rest } = motion;
  const [x, y] = pivot;
  const steps = move.map(
    ([frame, right, down, curve]): Key => [frame, [x + right, y + down], curve],
  );
  return group([...shapes], {
    ...rest,
    anchor: pivot,
    at: steps.length > 0 ? keys(...steps) : pivot,
  });
}

/** For what is away from its place all the time. */
export const shifted = (x: number, y: number): Step[] => [
  [0, x, y],
  [1, x, y],
];

/** Brings a point of a drawing to the middle of its layer; it turns and grows round that. */
export const centredOn = ([x, y]: Point): Motion => ({ pivot: [x, y], move: shifted(-x, -y) });

/** A part in one piece, or its pieces one by one. */
type Motions = Motion | readonly Motion[];

const isList = (motions: Motions): motions is readonly Motion[] => Array.isArray(motions);

function partWith(part: Element, motions: Motions): object {
  if (!isList(motions)) {
    return moving([shapeOf(part)], motions);
  }
  const pieces = part.children.map((piece, index) =>
    moving([shapeOf(piece, part.attributes)], motions[index]),
  );
  return group(pieces.reverse());
}

/**
 * A drawing whose parts move, as one shape. The ivory edge has a piece for each part that stands
 * out; they move by `edges`.
 */
export function animated(
  drawing: string,
  parts: Readonly<Record<string, Motions>> = {},
  edges: readonly Motion[] = [],
): object[] {
  const all = Object.entries(partsOf(drawing)).map(([name, part]) =>
    partWith(part, name === 'edge' ? [{}, ...edges] : (parts[name] ?? {})),
  );
  return all.reverse();
}

const isKeyframe = (value: object): value is { t: number } => 't' in value && 's' in value;

/** The same shapes, with all that moves so many frames later. */
export function later<Shapes>(shapes: Shapes, frames: number): Shapes {
  if (Array.isArray(shapes)) {
    return shapes.map((shape) => later(shape, frames)) as Shapes;
  }
  if (typeof shapes !== 'object' || shapes === null) {
    return shapes;
  }
  const entries = Object.entries(shapes).map(([key, value]) => [key, later(value, frames)]);
  const copy = Object.fromEntries(entries);
  return isKeyframe(shapes) ? { ...copy, t: shapes.t + frames } : copy;
}
