/** A drawing in its own units; the renderer decides how many pixels a unit gets. */
export interface Drawing {
  width: number;
  height: number;
  body: string;
  /** Pixels a unit, where it isn't the usual number. */
  scale?: number;
  /** For soft light, which packs badly without loss. */
  lossy?: boolean;
  /** For tools that read no other kind of file. */
  png?: boolean;
}

type Attributes = Readonly<Record<string, string | number | undefined>>;

const written = (attributes: Attributes) =>
  Object.entries(attributes)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => ` ${name}="${typeof value === 'number' ? round(value) : value}"`)
    .join('');

const round = (value: number) => Math.round(value * 1000) / 1000;

export const tag = (name: string, attributes: Attributes, content = '') =>
  `<${name}${written(attributes)}>${content}</${name}>`;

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

/** Places something drawn in a square box so that its middle comes to (x, y), at the given width. */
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

/** Gives the definition and the fill that refers to it. */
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

/** Lets a picture vanish towards its lower edge. */
export function fadingDown(width: number, height: number, content: string): string {
  const id = nextId();
  const fade = linear([
    [0.55, '#FFFFFF'],
    [1, '#000000'],
  ]);
  const sheet = rect(0, 0, width, height, 0, fade.fill);
  return `${fade.definition}<mask id="${id}">${sheet}</mask>${tag('g', { mask: `url(#${id})` }, content)}`;
}

/** The shape without what is drawn in black. */
export function without(black: string, box: number, shape: string): string {
  const id = nextId();
  const sheet = rect(0, 0, box, box, 0, '#FFFFFF');
  return `<mask id="${id}">${sheet}${black}</mask>${tag('g', { mask: `url(#${id})` }, shape)}`;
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
