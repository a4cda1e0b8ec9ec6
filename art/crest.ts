import { mark } from './marks';
import { ivory } from './palette';
import { group, path, tag } from './svg';
import { cup } from './treasure';

const SHIELD =
  'M48 5C60 13.8 73 18 88 19V52C88 77 72 93.5 48 104C24 93.5 8 77 8 52V19C23 18 36 13.8 48 5z';
const INNER_LINE =
  'M48 13C58.5 20 69 23.5 81 25V52C81 72 68.5 86.5 48 96.3C27.5 86.5 15 72 15 52V25C27 23.5 37.5 20 48 13z';
const RIBBON =
  'M3 81L14 79V73.5Q48 66.5 82 73.5V79L93 81L88 91.5L93 103L79 100.8V97Q48 90.5 17 97V100.8L3 103L8 91.5z';
const TAILS = 'M14 79L3 81L8 91.5L3 103L17 100.8zM82 79L93 81L88 91.5L93 103L79 100.8z';
const DARK = '#2A1050';

const round = { 'stroke-linejoin': 'round' } as const;

/** A cup with a star on it, 48 × 48. */
export const starCup = () => cup() + mark('star', '#8A4B00', 24, 14.4, 13);

/** A dark outline, and around it an ivory edge that separates the shapes from any background. */
const edged = (...shapes: string[]) =>
  [
    [ivory, 8],
    [DARK, 4],
  ]
    .flatMap(([color, width]) =>
      shapes.map((shape) =>
        path(shape, String(color), { stroke: String(color), 'stroke-width': width, ...round }),
      ),
    )
    .join('');

const shieldBody = () =>
  path(SHIELD, '#9A63F0') +
  path('M48 5C60 13.8 73 18 88 19V52C88 77 72 93.5 48 104z', '#6D35C9') +
  path(INNER_LINE, 'none', { stroke: DARK, 'stroke-opacity': 0.35, 'stroke-width': 1.6 });

/** The shield of the leagues without cup and name, 96 × 110. */
export const leagueShield = () => edged(SHIELD) + shieldBody();

/** Logo of a league, 96 × 120: a shield with a cup, and the league's name on a ribbon. */
export function crest(name: string): string {
  const size = Math.min(14.5, 92 / name.length);
  return group(
    'translate(1.7 6.5) scale(.965)',
    edged(SHIELD, RIBBON),
    shieldBody(),
    group('translate(20.4 19.5) scale(1.15)', starCup()),
    path(TAILS, '#35106B'),
    path('M13 73.7Q48 66.5 83 73.7V97.8Q48 90.6 13 97.8z', '#5A22A8'),
    path('M13 73.7Q48 66.5 83 73.7V76.2Q48 69 13 76.2z', '#A56BEA'),
    tag('path', { id: `bend${name}`, d: 'M13 91.2Q48 84 83 91.2', fill: 'none' }),
    tag(
      'text',
      {
        'font-family': 'Poppins',
        'font-weight': 800,
        'font-size': size,
        'letter-spacing': 0.3,
        fill: '#FFFFFF',
        'text-anchor': 'middle',
      },
      tag('textPath', { href: `#bend${name}`, startOffset: '50%' }, name),
    ),
  );
}
