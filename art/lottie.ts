/**
 * Builds shapes, keyframes and transforms for Lottie animations. The functions return objects of
 * the Lottie JSON format, whose keys are one to three letters long. Times are in frames, angles in
 * degrees, and scales and opacities in per cent.
 */

import svgpath from 'svgpath';

type Value = number | readonly number[];
type Point = readonly [number, number];
/** Easing between two keyframes, as the control points of a cubic Bézier curve. */
type Curve = readonly [outX: number, outY: number, inX: number, inY: number];
/** A keyframe. `bend` is the direction in which a curved path to the next keyframe starts. */
export type Key = readonly [frame: number, value: Value, curve?: Curve, bend?: Point];
/** A fixed value, or one that changes between keyframes. */
export type Track = Value | { moments: readonly Key[] };

export const linear: Curve = [0.167, 0.167, 0.833, 0.833];
export const easeOut: Curve = [0.2, 0.7, 0.3, 1];
export const easeIn: Curve = [0.6, 0, 0.8, 0.4];
export const easeInOut: Curve = [0.42, 0, 0.58, 1];
/** Goes beyond the next value and returns to it. */
export const easeWithOvershoot: Curve = [0.3, 1.6, 0.6, 1];

export const keys = (...list: Key[]): Track => ({ moments: list });

const short = (value: number) => Math.round(value * 1000) / 1000;
const asList = (value: Value) => (typeof value === 'number' ? [value] : [...value]).map(short);

export function track(value: Track): object {
  if (typeof value === 'number' || !('moments' in value)) {
    return { a: 0, k: typeof value === 'number' ? value : [...value] };
  }
  return {
    a: 1,
    k: value.moments.map(([t, s, [outX, outY, inX, inY] = easeInOut, bend]) => ({
      t,
      s: asList(s),
      o: { x: [outX], y: [outY] },
      i: { x: [inX], y: [inY] },
      ...(bend && { to: bend, ti: [0, 0] }),
    })),
  };
}

const rgb = (color: string) =>
  [1, 3, 5].map(
    (at) => Math.round((Number.parseInt(color.slice(at, at + 2), 16) / 255) * 1000) / 1000,
  );

interface Shape {
  v: number[][];
  i: number[][];
  o: number[][];
  c: boolean;
}

const near = (a: number, b: number) => Math.abs(a - b) < 0.01;

/** Converts each outline of an SVG path to a Lottie shape. */
export function outlines(d: string): { ty: 'sh'; ks: { a: 0; k: object } }[] {
  const shapes: Shape[] = [];
  let current: Shape | undefined;
  const add = (x: number, y: number) => {
    current?.v.push([x, y]);
    current?.i.push([0, 0]);
    current?.o.push([0, 0]);
  };
  const close = (shape: Shape) => {
    shape.c = true;
    const [first, last] = [shape.v[0], shape.v.at(-1)];
    if (shape.v.length < 2 || !first || !last) {
      return;
    }
    if (near(first[0] ?? 0, last[0] ?? 0) && near(first[1] ?? 0, last[1] ?? 0)) {
      shape.i[0] = shape.i.at(-1) ?? [0, 0];
      for (const list of [shape.v, shape.i, shape.o]) {
        list.pop();
      }
    }
  };
  svgpath(d)
    .abs()
    .unshort()
    .unarc()
    .iterate(([command, ...numbers], _, x, y) => {
      const [a = 0, b = 0, c = 0, e = 0, f = 0, g = 0] = numbers.map(Number);
      const curve = (
        x1: number,
        y1: number,
        x2: number,
        y2: number,
        endX: number,
        endY: number,
      ) => {
        if (current) {
          current.o[current.o.length - 1] = [x1 - x, y1 - y];
        }
        add(endX, endY);
        if (current) {
          current.i[current.i.length - 1] = [x2 - endX, y2 - endY];
        }
      };
      if (command === 'M') {
        current = { v: [], i: [], o: [], c: false };
        shapes.push(current);
        add(a, b);
      } else if (command === 'L') {
        add(a, b);
      } else if (command === 'H') {
        add(a, y);
      } else if (command === 'V') {
        add(x, a);
      } else if (command === 'C') {
        curve(a, b, c, e, f, g);
      } else if (command === 'Q') {
        const third = (from: number, to: number) => from + ((to - from) * 2) / 3;
        curve(third(x, a), third(y, b), third(c, a), third(e, b), c, e);
      } else if (current) {
        close(current);
      }
    });
  const rounded = (list: number[][]) =>
    list.map((point) => point.map((value) => Math.round(value * 100) / 100));
  return shapes.map(({ v, i, o, c }) => ({
    ty: 'sh',
    ks: { a: 0, k: { v: rounded(v), i: rounded(i), o: rounded(o), c } },
  }));
}

export const path = (d: string): object[] => outlines(d);

/** An outline that turns into other ones. All must have the same number of points. */
export const morph = (
  ...moments: (readonly [frame: number, d: string, curve?: Curve])[]
): object => ({
  ty: 'sh',
  ks: {
    a: 1,
    k: moments.map(([t, d, [outX, outY, inX, inY] = easeInOut]) => ({
      t,
      s: outlines(d).map(({ ks }) => ks.k),
      o: { x: outX, y: outY },
      i: { x: inX, y: inY },
    })),
  },
});

type ColorStop = readonly [offset: number, color: string, opacity?: number];

/**
 * Fills a shape with a linear gradient between two points, or a radial one from the first point
 * outwards. `opacities` is only needed if its offsets differ from those of the colours.
 */
export const gradient = (
  kind: 'linear' | 'radial',
  from: Track,
  to: Track,
  stops: readonly ColorStop[],
  opacities = stops.map(([offset, , opacity = 1]): Point => [offset, opacity]),
): object => ({
  ty: 'gf',
  t: kind === 'linear' ? 1 : 2,
  s: track(from),
  e: track(to),
  g: {
    p: stops.length,
    k: {
      a: 0,
      k: [...stops.flatMap(([offset, color]) => [offset, ...rgb(color)]), ...opacities.flat()],
    },
  },
  o: { a: 0, k: 100 },
  r: 1,
});

export const ellipse = (x: number, y: number, width: number, height = width): object[] => [
  { ty: 'el', p: { a: 0, k: [x, y] }, s: { a: 0, k: [width, height] } },
];

export const box = (x: number, y: number, width: number, height: number, radius = 0): object[] => [
  {
    ty: 'rc',
    p: { a: 0, k: [x + width / 2, y + height / 2] },
    s: { a: 0, k: [width, height] },
    r: { a: 0, k: radius },
  },
];

/** A star with its centre at (0, 0). */
export const star = (points: number, outer: number, inner: number, turn = 0): object[] => [
  {
    ty: 'sr',
    sy: 1,
    pt: { a: 0, k: points },
    p: { a: 0, k: [0, 0] },
    r: { a: 0, k: turn },
    or: { a: 0, k: outer },
    os: { a: 0, k: 0 },
    ir: { a: 0, k: inner },
    is: { a: 0, k: 0 },
  },
];

/** A fixed colour, or one that changes between frames. */
type Colors = string | readonly (readonly [frame: number, color: string])[];

export const fill = (color: Colors, opacity: Track = 100): object => ({
  ty: 'fl',
  c: track(
    typeof color === 'string'
      ? [...rgb(color), 1]
      : keys(...color.map(([frame, at]): Key => [frame, [...rgb(at), 1], linear])),
  ),
  o: track(opacity),
  r: 1,
});

export const line = (color: string, width: Track, opacity: Track = 100): object => ({
  ty: 'st',
  c: { a: 0, k: [...rgb(color), 1] },
  o: track(opacity),
  w: track(width),
  lc: 2,
  lj: 2,
});

/** Shows only a part of the group's outlines, from `start` to `end` per cent of their length. */
export const trimPath = (start: Track, end: Track): object => ({
  ty: 'tm',
  s: track(start),
  e: track(end),
  o: { a: 0, k: 0 },
  m: 1,
});

export interface Placement {
  /** Position of the anchor, which is a point in the layer's own units. */
  at?: Track;
  anchor?: readonly [number, number];
  scale?: Track;
  turn?: Track;
  opacity?: Track;
}

const square = (scale: Track): Track => {
  const both = (value: Value) => (typeof value === 'number' ? [value, value] : value);
  if (typeof scale === 'number' || !('moments' in scale)) {
    return both(scale);
  }
  return { moments: scale.moments.map(([frame, value, curve]) => [frame, both(value), curve]) };
};

export const transform = ({
  at = [0, 0],
  anchor = [0, 0],
  scale = 100,
  turn = 0,
  opacity = 100,
}: Placement) => ({
  p: track(at),
  a: track(anchor),
  s: track(square(scale)),
  r: track(turn),
  o: track(opacity),
});

export const group = (
  items: readonly (object | object[])[],
  placement: Placement = {},
): object => ({
  ty: 'gr',
  it: [...items.flat(), { ty: 'tr', ...transform(placement) }],
});
