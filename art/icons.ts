import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { circle, drawing, path, placed, ring, stroke, tag } from './svg';

const folder = join(__dirname, '../node_modules/@tabler/icons/icons');

function read(kind: 'outline' | 'filled', name: string): string {
  const svg = readFileSync(join(folder, kind, `${name}.svg`), 'utf8');
  return svg
    .slice(svg.indexOf('>', svg.indexOf('<svg')) + 1, svg.lastIndexOf('</svg>'))
    .replace(/\s+/g, ' ');
}

/** An icon of lines, 24 × 24. `name` is its file name in the icon package. */
export const outline = (name: string, color: string, width = 1.8) =>
  tag(
    'g',
    {
      fill: 'none',
      stroke: color,
      'stroke-width': width,
      'stroke-linecap': 'round',
      'stroke-linejoin': 'round',
    },
    read('outline', name),
  );

export const filled = (name: string, color: string) =>
  tag('g', { fill: color }, read('filled', name));

export const iconPicture = (name: string, color: string, width?: number) =>
  drawing(24, 24, outline(name, color, width));
export const filledPicture = (name: string, color: string) => drawing(24, 24, filled(name, color));

/** A person with a plus sign, 24 × 24. The icon package has this icon only as an outline. */
export const invite = (color: string) =>
  circle(10, 7, 4.2, color) +
  path('M2.6 21v-1.6a6 6 0 0 1 6-6h2.8a6 6 0 0 1 3.4 1.1a4.6 4.6 0 0 0 .2 6.5z', color) +
  stroke('M16.4 19H22M19.2 16.2V21.8', color, 2.2);

/** A round play button for videos. The triangle is off-centre, because that looks better. */
export const playSign = (fill: string, color: string, size = 24) =>
  drawing(
    size,
    size,
    placed(
      circle(12, 12, 11.5, fill) +
        path('M9.5 7.4v9.2L17 12z', color, {
          stroke: color,
          'stroke-width': 1.5,
          'stroke-linejoin': 'round',
        }),
      24,
      size / 2,
      size / 2,
      size,
    ),
  );

interface RoundButton {
  fill: string;
  edge?: string;
  color?: string;
  size?: number;
}

/** A round button with an icon, 36 × 36. */
export const roundButton = (
  name: string,
  { fill, edge, color = '#FFFFFF', size = name === 'x' ? 20.5 : 18 }: RoundButton,
) =>
  drawing(
    36,
    36,
    circle(18, 18, 18, fill),
    edge ? ring(18, 18, 17.5, edge, 1) : '',
    placed(outline(name, color, 2.2), 24, 18, 18, size),
  );

/** A shield with an icon, for the row of trust badges on the sign-in page. */
export const trustBadge = (name: string) =>
  drawing(
    30,
    37,
    path('M15 1.4l13.4 4.4v12.6c0 8-5.6 14-13.4 17.2C7.2 32.4 1.6 26.4 1.6 18.4V5.8z', '#FFFFFF', {
      'fill-opacity': 0.07,
      stroke: '#8E6BBF',
      'stroke-width': 1.3,
      'stroke-linejoin': 'round',
    }),
    placed(outline(name, '#C1A4EC', 2), 24, 15, 17.2, 17),
  );
