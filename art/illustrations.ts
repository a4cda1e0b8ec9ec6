import india from '@svg-maps/india';
import { alertBadge, crossBadge } from './badges';
import { outline } from './icons';
import { mark } from './marks';
import { gold, ivory, lilac, type PlayerColor, violet } from './palette';
import { pawn } from './pieces';
import {
  circle,
  clipped,
  type Drawing,
  drawing,
  ellipse,
  group,
  linear,
  path,
  placed,
  rect,
  ring,
  stroke,
  tag,
} from './svg';
import { cup, rupeeCoin, star } from './treasure';

/** Radio waves with a red cross, 70 × 70, for a lost connection. */
export const lostSignal = () =>
  ellipse(35, 66, 20, 3.2, '#000000', { opacity: 0.3 }) +
  [
    ['M5.48 18.48A41 41 0 0 1 64.52 18.48', 'M3.39 16.09A43.9 43.9 0 0 1 66.61 16.09'],
    ['M16.28 29.28A26 26 0 0 1 53.72 29.28', 'M14.19 26.89A28.9 28.9 0 0 1 55.81 26.89'],
  ]
    .map(
      ([wave = '', light = '']) =>
        group('translate(0 2.8)', stroke(wave, '#5B2E9E', 9.4)) +
        stroke(wave, '#9A63F0', 9.4) +
        stroke(light, '#C9A8F7', 1.7),
    )
    .join('') +
  circle(35, 52.6, 11.4, '#9E1B1E') +
  circle(35, 50.8, 11.4, '#EF3938') +
  stroke('M30.8 46.6l8.4 8.4M39.2 46.6l-8.4 8.4', '#FFFFFF', 3.4);

/** Two crossed swords behind a shield, 140 × 140. */
export const swordsAndShield = () =>
  ellipse(70, 128, 40, 6, '#0B0418', { opacity: 0.45 }) +
  [false, true]
    .map((isMirrored) => {
      const sword =
        path('M32 14L44 17L103 91L95 98L30 27z', '#E7E8EB') +
        path('M32 14L99 94.5L95 98L30 27z', '#AEB7CB') +
        stroke('M85 104L107 86', gold.shade, 7) +
        stroke('M99 98L112 113', '#5A2E9E', 8) +
        circle(113.5, 114.5, 5.5, gold.base);
      return isMirrored ? group('translate(140 0) scale(-1 1)', sword) : sword;
    })
    .join('') +
  path(
    'M70 32c11 8 22 12 34 12.6v25c0 20.5-13.6 35-34 42-20.4-7-34-21.5-34-42v-25C48 44 59 40 70 32z',
    '#4B1E94',
  ) +
  clipped(
    path(
      'M70 29c11 8 22 12 34 12.6v25c0 20.5-13.6 35-34 42-20.4-7-34-21.5-34-42v-25C48 41 59 37 70 29z',
      '',
    ),
    rect(30, 25, 80, 90, 0, lilac.base),
    rect(70, 25, 40, 90, 0, lilac.shade),
  ) +
  mark('star', gold.base, 70, 67, 42);

/** A sheet of paper with a coin, 48 × 48. */
export const papers = () =>
  ellipse(24, 44, 15, 2.2, '#0B0418', { opacity: 0.4 }) +
  rect(10, 5, 25, 36, 4, '#B7A2D6') +
  rect(10, 4, 25, 35, 4, '#FFF9EE') +
  stroke('M15 11H27M15 16H30M15 21H24', '#B7A2D6', 2.2) +
  placed(rupeeCoin(), 64, 32.5, 32, 19);

/** A magnifier with a pawn and a red cross, 70 × 70, for a cancelled search. */
export const magnifier = () =>
  ellipse(35, 65, 20, 2.6, '#0B0418', { opacity: 0.4 }) +
  stroke('M43 42L59 58', '#4B1E94', 9) +
  stroke('M43 41L58 56', lilac.base, 7) +
  circle(30, 28, 21, '#FFF9EE') +
  ring(30, 28, 20, lilac.shade, 5) +
  placed(pawn('green', { shadow: false }), 48, 30, 28, 26) +
  placed(crossBadge(), 24, 54, 16, 20);

/** A cup with a star, between two sparkles, 90 × 90. */
export const cupWithStar = () =>
  ellipse(45, 84, 24, 3.4, '#0B0418', { opacity: 0.4 }) +
  placed(cup(), 48, 45, 46, 78) +
  mark('star', '#8A4B00', 45, 30, 22) +
  star('#FFE9A3', 12, 18, 13) +
  star('#FFE9A3', 79, 24, 10);

/** Icon of a game variant with two pawns. `symbol`, drawn 24 × 24, goes into the corner. */
export function gameTile(front: PlayerColor, back: PlayerColor, symbol?: string): Drawing {
  const plate = rect(0, 0, 40, 40, 10, '#3C1D66');
  return drawing(
    42,
    42,
    clipped(plate, plate, rect(0, 27, 40, 13, 0, '#4D2C80')),
    placed(pawn(back), 48, 25.6, 16, 27),
    placed(pawn(front), 48, 15.4, 21.6, 30),
    symbol
      ? circle(32.6, 32.4, 9, '#FFFFFF') +
          circle(32.6, 32.4, 7.5, '#F8D149') +
          placed(symbol, 24, 32.6, 32.4, 11.5)
      : '',
  );
}

/** A pawn that has fallen over, with a warning sign, 60 × 60. */
export const fallenPawn = () =>
  ellipse(30.5, 55.4, 23.4, 3.3, '#0B0418', { opacity: 0.5 }) +
  group(
    'translate(32 36) rotate(-112) scale(-1.04 1.04) translate(-24 -26)',
    pawn('yellow', { shadow: false }),
  ) +
  placed(alertBadge(), 24, 21.5, 13.6, 21);

/** Map of India with its states. It shows where the players of a contest come from. */
export const indiaMap = (): Drawing => {
  const land = linear([
    [0, '#5A3A97'],
    [1, '#3A2366'],
  ]);
  const states = (fill: string, edge: string, width: number) =>
    india.locations
      .map(({ path: shape }) =>
        path(shape, fill, { stroke: edge, 'stroke-width': width, 'stroke-linejoin': 'round' }),
      )
      .join('');
  // One gradient for the whole country, cut to its outline.
  const country = clipped(
    india.locations.map(({ path: shape }) => path(shape, '#FFFFFF')).join(''),
    rect(0, 0, 630, 712, 0, land.fill),
  );
  return {
    ...drawing(
      300,
      341,
      land.definition,
      group(
        'translate(2.5 2) scale(0.48)',
        group('translate(-2 6)', states('#0B0418', '#0B0418', 4)),
        states('#8059C2', '#8059C2', 6),
        country,
        states('none', '#2A1750', 1.2),
      ),
    ),
    scale: 2.5,
  };
};

/** A location pin on a map of India, with rings around its tip. */
export const locationOnMap = (): Drawing => {
  const states = india.locations
    .map(({ path: shape }) => path(shape, '#432478', { stroke: '#5A3797', 'stroke-width': 2 }))
    .join('');
  const rings = [124, 98, 66, 34].map((width, index) =>
    tag('ellipse', {
      cx: 125,
      cy: 76,
      rx: width,
      ry: width * 0.36,
      fill: 'none',
      stroke: '#A97BFF',
      'stroke-width': 1.4,
      opacity: 0.15 + index * 0.22,
    }),
  );
  return drawing(
    250,
    124,
    group('translate(71 0) scale(0.175)', states),
    ...rings,
    tag('ellipse', {
      cx: 125,
      cy: 76,
      rx: 15,
      ry: 5.4,
      fill: '#2B1452',
      stroke: '#FFFFFF',
      'stroke-width': 2,
    }),
    path('M125 77C117 64 104 55 104 41a21 21 0 0 1 42 0C146 55 133 64 125 77z', '#2A1546'),
    path(
      'M125 73C118 62 106.500 53.500 106.500 41a18.500 18.500 0 0 1 37 0C143.500 53.500 132 62 125 73z',
      ivory,
    ),
    path(
      'M125 73C132 62 143.500 53.500 143.500 41a18.500 18.500 0 0 0-9-15.900C139 33 139 50 125 73z',
      '#D9CBB3',
    ),
    circle(125, 41, 9.5, violet),
  );
};

/** Icon of a government building. */
export const governmentBuilding = (): Drawing =>
  drawing(
    64,
    64,
    circle(32, 32, 32, '#EFE8FB'),
    placed(outline('building-bank', violet, 1.7), 24, 32, 31, 40),
  );
