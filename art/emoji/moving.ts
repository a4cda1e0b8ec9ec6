import { group, type Key, keys, type Track } from '../lottie';
import { type Element, partsOf, shapeOf } from './svgShapes';

export type Point = readonly [x: number, y: number];
/** Offset from the original position in the drawing at a frame. */
export type Step = readonly [frame: number, x: number, y: number, curve?: Key[2]];

/** How a part of a drawing moves. */
export interface Motion {
  /** Point of the drawing around which the part rotates and grows. */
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

/** A constant offset from the original position. */
export const shifted = (x: number, y: number): Step[] => [
  [0, x, y],
  [1, x, y],
];

/** Moves a point of the drawing to (0, 0), and rotates and scales the drawing around it. */
export const centredOn = ([x, y]: Point): Motion => ({ pivot: [x, y], move: shifted(-x, -y) });

/** Motion of a whole part, or one motion for each of its elements. */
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
 * Returns the shapes of a drawing whose parts move. `parts` contains the motions by the ids of the
 * parts. The ivory edge around the drawing has an extra element for each part that protrudes, such
 * as a horn. `edges` contains the motions of these elements.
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

/** Copies the shapes and delays all their keyframes by a number of frames. */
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
