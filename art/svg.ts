/**
 * Builds SVG images. Most functions in this folder return SVG markup as a string. A comment such as
 * "A pawn, 48 × 48" means that the markup fills this area, with its upper left corner at (0, 0).
 * `placed` scales such markup and moves it to its position in a larger drawing.
 */

/** SVG markup and its size in units. Each unit becomes several pixels in the image file. */
export interface Drawing {
  width: number;
  height: number;
  body: string;
  /** Pixels per unit, if not 3. */
  scale?: number;
  /** Compresses with loss. Images with soft light would be large without it. */
  lossy?: boolean;
  /** Creates a PNG file instead of WebP, for tools that can't read WebP. */
  png?: boolean;
}

type Attributes = Readonly<Record<string, string | number | undefined>>;

const attributesText = (attributes: Attributes) =>
  Object.entries(attributes)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => ` ${name}="${typeof value === 'number' ? round(value) : value}"`)
    .join('');

const round = (value: number) => Math.round(value * 1000) / 1000;

export const tag = (name: string, attributes: Attributes, content = '') =>
  `<${name}${attributesText(attributes)}>${content}</${name}>`;

export const path = (d: string, fill: string, more: Attributes = {}) =>
  tag('path', { d, fill, ...more });
export const circle = (cx: number, cy: number, r: number, fill: string, more: Attributes = {}) =>
  tag('circle', { cx, cy, r, fill, ...more });
export const ellipse = (
  cx: number,
  cy: number,
  rx: number,
  ry: number,
  fill: string,
  more: Attributes = {},
) => tag('ellipse', { cx, cy, rx, ry, fill, ...more });
export const rect = (
  x: number,
  y: number,
  width: number,
  height: number,
  r: number,
  fill: string,
  more: Attributes = {},
) => tag('rect', { x, y, width, height, rx: r, fill, ...more });
export const stroke = (d: string, color: string, width: number, more: Attributes = {}) =>
  path(d, 'none', {
    stroke: color,
    'stroke-width': width,
    'stroke-linecap': 'round',
    'stroke-linejoin': 'round',
    ...more,
  });
export const ring = (
  cx: number,
  cy: number,
  r: number,
  color: string,
  width: number,
  more: Attributes = {},
) => circle(cx, cy, r, 'none', { stroke: color, 'stroke-width': width, ...more });

export const group = (transform: string, ...content: string[]) =>
  tag('g', { transform }, content.join(''));
export const faded = (opacity: number, ...content: string[]) =>
  tag('g', { opacity }, content.join(''));

/** Scales content from a `box` × `box` square to the width `size`, and centres it on (x, y). */
export const placed = (content: string, box: number, x: number, y: number, size: number) =>
  group(
    `translate(${round(x - size / 2)} ${round(y - size / 2)}) scale(${round(size / box)})`,
    content,
  );

let ids = 0;
const nextId = () => {
  ids += 1;
  return `i${ids}`;
};

export function clipped(shape: string, ...content: string[]): string {
  const id = nextId();
  return `<clipPath id="${id}">${shape}</clipPath>${tag('g', { 'clip-path': `url(#${id})` }, content.join(''))}`;
}

type Stop = readonly [offset: number, color: string, opacity?: number];

const stops = (list: readonly Stop[]) =>
  list
    .map(([offset, color, opacity]) =>
      tag('stop', { offset, 'stop-color': color, 'stop-opacity': opacity }),
    )
    .join('');

/** Returns a fill, and the gradient's definition, which the drawing must contain too. */
export function linear(list: readonly Stop[], to: { x: number; y: number } = { x: 0, y: 1 }) {
  const id = nextId();
  return {
    definition: tag('linearGradient', { id, x1: 0, y1: 0, x2: to.x, y2: to.y }, stops(list)),
    fill: `url(#${id})`,
  };
}

export function radial(list: readonly Stop[], centre = { x: 0.5, y: 0.5, r: 0.5 }) {
  const id = nextId();
  return {
    definition: tag('radialGradient', { id, cx: centre.x, cy: centre.y, r: centre.r }, stops(list)),
    fill: `url(#${id})`,
  };
}

/** Fades the content out towards the lower edge. */
export function fadingDown(width: number, height: number, content: string): string {
  const id = nextId();
  const fade = linear([
    [0.55, '#FFFFFF'],
    [1, '#000000'],
  ]);
  const sheet = rect(0, 0, width, height, 0, fade.fill);
  return `${fade.definition}<mask id="${id}">${sheet}</mask>${tag('g', { mask: `url(#${id})` }, content)}`;
}

/** Cuts the holes out of the shape. Their fill must be black. */
export function without(holes: string, box: number, shape: string): string {
  const id = nextId();
  const sheet = rect(0, 0, box, box, 0, '#FFFFFF');
  return `<mask id="${id}">${sheet}${holes}</mask>${tag('g', { mask: `url(#${id})` }, shape)}`;
}

export const lettering = (
  text: string,
  {
    x,
    y,
    size,
    weight = 700,
    fill,
    spacing = 0,
    anchor = 'middle',
  }: {
    x: number;
    y: number;
    size: number;
    weight?: number;
    fill: string;
    spacing?: number;
    anchor?: 'start' | 'middle' | 'end';
  },
) =>
  tag(
    'text',
    {
      x,
      y,
      fill,
      'font-family': 'Poppins',
      'font-weight': weight,
      'font-size': size,
      'letter-spacing': spacing,
      'text-anchor': anchor,
    },
    text,
  );

export const drawing = (width: number, height: number, ...content: string[]): Drawing => ({
  width,
  height,
  body: content.join(''),
});

export const toSvg = ({ width, height, body }: Drawing) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;
