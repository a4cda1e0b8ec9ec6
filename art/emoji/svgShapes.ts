/**
 * Reads the SVG files in `drawings/` and converts them to Lottie shapes. It supports only what
 * these drawings use. They follow these rules:
 * - Each part that can move is a group with an `id` at the top level.
 * - The group "edge" is the ivory outline around all other parts.
 * - `drawings/hit/` shows thrown emojis after they have landed.
 */

import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { box, ellipse, fill, group, line, type Placement, path } from '../lottie';

export interface Element {
  tag: string;
  attributes: Readonly<Record<string, string>>;
  children: Element[];
}

const DRAWINGS = join(__dirname, 'drawings');
const TAG = /<(\/?)([a-z]+)([^>]*?)(\/?)>/gi;
const ATTRIBUTE = /([\w-]+)="([^"]*)"/g;

export const readSvg = (name: string) => readFileSync(join(DRAWINGS, `${name}.svg`), 'utf8');

/** Parses a drawing and returns its root element. */
export function readDrawing(name: string): Element {
  const top: Element = { tag: 'top', attributes: {}, children: [] };
  const open = [top];
  for (const [, isEnd, tag = '', attributes = '', isEmpty] of readSvg(name).matchAll(TAG)) {
    if (isEnd) {
      open.pop();
      continue;
    }
    const pairs = [...attributes.matchAll(ATTRIBUTE)].map(([, key, value]) => [key, value]);
    const element = { tag, attributes: Object.fromEntries(pairs), children: [] };
    open.at(-1)?.children.push(element);
    if (!isEmpty) {
      open.push(element);
    }
  }
  return top.children[0] ?? top;
}

/**
 * Reads `transform` and `opacity`. Transforms must be in this order: a translation to the position,
 * a rotation, a scale, and a translation that sets the anchor. Each is optional.
 */
function placementOf({ transform = '', opacity }: Element['attributes']): Placement {
  const placement: { -readonly [Key in keyof Placement]: Placement[Key] } = {};
  for (const [, step, list = ''] of transform.matchAll(/(\w+)\(([^)]*)\)/g)) {
    const [a = 0, b = 0, c = 0] = list.split(/[\s,]+/).map(Number);
    if (step === 'rotate') {
      placement.turn = a;
      if (list.includes(' ')) {
        placement.at = [b, c];
        placement.anchor = [b, c];
      }
    } else if (step === 'scale') {
      placement.scale = 100 * a;
    } else if (placement.at) {
      placement.anchor = [-a, -b];
    } else {
      placement.at = [a, b];
    }
  }
  return opacity ? { ...placement, opacity: 100 * Number(opacity) } : placement;
}

const colour = (text: string) =>
  text.length === 4 ? `#${[...text.slice(1)].map((digit) => digit + digit).join('')}` : text;

function outlineOf({ tag, attributes }: Element): object[] {
  const number = (name: string) => Number(attributes[name] ?? 0);
  switch (tag) {
    case 'circle':
      return ellipse(number('cx'), number('cy'), 2 * number('r'));
    case 'ellipse':
      return ellipse(number('cx'), number('cy'), 2 * number('rx'), 2 * number('ry'));
    case 'rect':
      return box(number('x'), number('y'), number('width'), number('height'), number('rx'));
    default:
      return path(attributes.d ?? '');
  }
}

type Paint = Readonly<Record<string, string | undefined>>;

/** Converts an element to a Lottie shape. `inherited` has the colours of the groups around it. */
export function shapeOf(element: Element, inherited: Paint = {}): object {
  const { attributes, children } = element;
  const paint = { ...inherited, ...attributes };
  const placement = placementOf(attributes);
  if (element.tag === 'g') {
    // Lottie draws the first shape on top, SVG the last one.
    return group(
      [...children].reverse().map((child) => shapeOf(child, paint)),
      placement,
    );
  }
  const { fill: inside = '#000', stroke, 'stroke-width': width = '1' } = paint;
  return group(
    [
      outlineOf(element),
      stroke && stroke !== 'none' ? line(colour(stroke), Number(width)) : [],
      inside === 'none' ? [] : fill(colour(inside)),
    ],
    placement,
  );
}

/** Returns the parts of a drawing by their ids. */
export function partsOf(name: string): Readonly<Record<string, Element>> {
  const parts = readDrawing(name).children.filter(({ attributes }) => attributes.id);
  return Object.fromEntries(parts.map((part) => [part.attributes.id, part]));
}

export function partOf(name: string, part: string): object {
  const element = partsOf(name)[part];
  if (!element) {
    throw new Error(`${name} has no part "${part}"`);
  }
  return shapeOf(element);
}
