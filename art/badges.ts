/*
 * Returns SVG fragments as strings, not finished drawings, for a result ribbon and small round
 * badges. Both get depth the same way: a darker copy is drawn first and the main shape covers all
 * but its lower rim, so the order of the parts matters.
 */
import { gold, warning } from './palette';
import { circle, group, path, rect, stroke } from './svg';

export interface RibbonColors {
  light: string;
  base: string;
  /**
   * Shows as a strip 3.4 high below `base`, whose lower edge ends that much earlier.
   */
  lip: string;
  tail: string;
  fold: string;
  text: string;
}

export const ribbonColors = {
  won: {
    light: '#FFE9A3',
    base: gold.base,
    lip: '#B87808',
    tail: '#D9931A',
    fold: '#7A4300',
    text: '#4F2700',
  },
  tie: {
    light: '#D9C8F5',
    base: '#B79BE9',
    lip: '#6B45B0',
    tail: '#7E5BC2',
    fold: '#3F2377',
    text: '#2A1050',
  },
  lost: {
    light: '#C3C8D6',
    base: '#8A96B1',
    lip: '#4A5573',
    tail: '#5E6985',
    fold: '#2E3750',
    text: '#111835',
  },
} as const;

/** A curved ribbon with curved text, 182 × 54. */
export function ribbon(text: string, colors: RibbonColors, fontSize = 22): string {
  const tail = 'M0 16.2L24 12V47.6L0 52.2L9 34.2z';
  const fold = 'M21 45L34 43.8V54z';
  // Maps x to 182 - x, so the left tail and fold also serve as the right ones.
  const mirror = 'translate(182 0) scale(-1 1)';
  const side = path(tail, colors.tail) + path(fold, colors.fold);
  // The tails come first so that the band overlaps them. The text follows the invisible path
  // `bend`, which has the same curvature as the band; change both together.
  return [
    side,
    group(mirror, side),
    path('M21 8.6Q91 -7.6 161 8.6V46.4Q91 30.2 21 46.4z', colors.lip),
    path('M21 8.6Q91 -7.6 161 8.6V43Q91 26.8 21 43z', colors.base),
    path('M21 8.6Q91 -7.6 161 8.6V11.4Q91 -4.8 21 11.4z', colors.light),
    `<path id="bend" d="M21 33.6Q91 17.4 161 33.6" fill="none"/>`,
    `<text font-family="Poppins" font-weight="800" font-size="${fontSize}" letter-spacing="0.6" fill="${colors.text}" text-anchor="middle"><textPath href="#bend" startOffset="50%">${text}</textPath></text>`,
  ].join('');
}

/** A round badge with a white symbol, 24 × 24, for the corner of another drawing. */
const badge = (symbol: string, fill: string, shade: string) =>
  circle(12, 13, 11, shade) + circle(12, 12, 11, fill) + symbol;

export const alertBadge = () =>
  badge(
    rect(10.3, 4.6, 3.4, 9.6, 1.7, '#FFFFFF') + circle(12, 17.4, 1.95, '#FFFFFF'),
    warning.base,
    '#B01E22',
  );

export const minusBadge = () =>
  badge(rect(5.4, 10.1, 13.2, 3.8, 1.5, '#FFFFFF'), warning.base, '#B01E22');

export const tickBadge = () =>
  badge(stroke('M7 12.4L10.6 16L17 8.8', '#FFFFFF', 2.8), '#01C981', '#007A3D');

/**
 * Both diagonals are one path with two moves, from 8 to 16, so the cross is centred on the badge
 * at 12.
 */
export const crossBadge = () =>
  badge(stroke('M8 8L16 16M16 8L8 16', '#FFFFFF', 2.8), warning.base, '#B01E22');
