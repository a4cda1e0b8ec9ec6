/*
 * Composes larger drawings, such as the logo, tiles, boards and glows, from the pieces, marks and
 * SVG helpers. Most functions return a `Drawing` ready to be rendered; a few return bare markup or
 * a fill for use inside another drawing. Gradients come in two parts, and the definition has to be
 * in the same drawing as the shape that uses its fill. Content is painted in the order in which it
 * is passed.
 */
import india from '@svg-maps/india';
import { fourMarks, mark, SMALL_CROWN } from './marks';
import type { MarkName, PlayerColor } from './palette';
import { dieBody, pawn } from './pieces';
import {
  circle,
  clipped,
  type Drawing,
  drawing,
  ellipse,
  faded,
  fadingDown,
  group,
  path,
  placed,
  radial,
  rect,
  stroke,
} from './svg';
import { alertBadge, lettering } from './treasure';

/** The wordmark under its die. */
export const logo = (): Drawing =>
  drawing(
    130,
    137,
    rect(31.6, 9.6, 67, 65, 17, '#0B0418', { opacity: 0.35 }),
    placed(dieBody(), 64, 65, 36.6, 76.6),
    path(
      'M31.6 21.6a17 17 0 0 1 17-17h32.8a17 17 0 0 1 17 17a17 15 0 0 0-17-15H48.6a17 15 0 0 0-17 15z',
      '#FFFFFF',
    ),
    fourMarks(65, 34.4, 14.7, 28.6),
    lettering('RARA', { x: 65, y: 112.5, size: 36, weight: 800, fill: '#FFF9EE', spacing: 3.4 }),
    lettering('TARVINE', {
      x: 65,
      y: 131.6,
      size: 12.6,
      weight: 600,
      fill: '#C1A4EC',
      spacing: 9.4,
    }),
  );

/** The die as it lies in the dark, for places where nothing goes on yet. */
export const sleepingDie = (): Drawing =>
  drawing(
    96,
    96,
    ellipse(48, 86, 34, 5, '#0B0418', { opacity: 0.45 }),
    rect(16, 19, 64, 64, 16, '#1D1033'),
    rect(16, 13, 64, 64, 16, '#2F1F4A'),
    mark('star', '#4C3670', 34, 31, 27),
    mark('drop', '#4C3670', 62, 31, 27),
    mark('clover', '#4C3670', 34, 59, 27),
    mark('diamond', '#4C3670', 62, 59, 27),
  );

/** The die alone on the house's colour, as on a phone's home screen. */
export const appIcon = (size: number): Drawing => {
  const glow = radial([
    [0, '#5B2FA8'],
    [1, '#2F1A63'],
  ]);
  // The upper face of the die has its middle at y = 30 of 64, a little above the centre of its
  // box. Placing the box at 0.52 makes up for that: at size 100 the face is centred at about y =
  // 49.6.
  return drawing(
    size,
    size,
    glow.definition,
    rect(0, 0, size, size, size * 0.22, glow.fill),
    placed(dieBody() + fourMarks(32, 30, 12.4, 21.6), 64, size / 2, size * 0.52, size * 0.78),
  );
};

const MARK_ROWS: readonly (readonly [MarkName, MarkName])[] = [
  ['star', 'drop'],
  ['clover', 'diamond'],
];

/** Rows of marks woven into the cloth. */
export function cloth(width: number, height: number): string {
  const marks: string[] = [];
  // Starts a row or column as long as its first unit is inside the area, so marks may run over the
  // edge. A width of 360 gives 17 columns, the last centred at x = 363.
  for (let row = 0; row * 22 < height; row += 1) {
    for (let column = 0; column * 22 < width; column += 1) {
      // Parity picks the mark, so the pattern repeats every two cells: row 3, column 4 gives
      // `clover`. The fallback is never reached and only satisfies the type checker.
      const name = MARK_ROWS[row % 2]?.[column % 2] ?? 'star';
      marks.push(mark(name, '#FFFFFF', 11 + column * 22, 11 + row * 22, 13));
    }
  }
  return faded(0.035, ...marks);
}

export function tableCloth(): Drawing {
  const light = radial(
    [
      [0, '#3C2274'],
      [0.5, '#2F1A63'],
      [1, '#1A0D36'],
    ],
    { x: 0.5, y: 0.42, r: 0.62 },
  );
  // Two pixels per unit instead of three make this 720 × 1600 pixels. The soft gradient is the
  // reason for lossy compression.
  return {
    ...drawing(360, 800, light.definition, rect(0, 0, 360, 800, 0, light.fill), cloth(360, 800)),
    scale: 2,
    lossy: true,
  };
}

/** Two pawns on their tile, the front one named first; a sign in the corner tells the mode. */
export function gameTile(front: PlayerColor, back: PlayerColor, sign?: string): Drawing {
  // Serves both as the clip shape and as the lowest layer, so the lighter strip at the bottom gets
  // the same round corners. The pawns are not clipped and may rise above the plate.
  const plate = rect(0, 0, 40, 40, 10, '#3C1D66');
  return drawing(
    42,
    42,
    clipped(plate, plate, rect(0, 27, 40, 13, 0, '#4D2C80')),
    placed(pawn(back), 48, 25.6, 16, 27),
    placed(pawn(front), 48, 15.4, 21.6, 30),
    sign
      ? circle(32.6, 32.4, 9, '#FFFFFF') +
          circle(32.6, 32.4, 7.5, '#F8D149') +
          placed(sign, 24, 32.6, 32.4, 11.5)
      : '',
  );
}

/** A pawn that has fallen over, with a warning. */
export const fallenPawn = () =>
  ellipse(30.5, 55.4, 23.4, 3.3, '#0B0418', { opacity: 0.5 }) +
  group(
    'translate(32 36) rotate(-112) scale(-1.04 1.04) translate(-24 -26)',
    pawn('yellow', { shadow: false }),
  ) +
  placed(alertBadge(), 24, 21.5, 13.6, 21);

/** Rays behind the winner, as wide as the screen. */
export function rays(): Drawing {
  const light = radial(
    [
      [0, '#58379A'],
      [0.45, '#3A2263', 0.9],
      [1, '#1D0F34', 0],
    ],
    { x: 0.5, y: 0.5, r: 0.5 },
  );
  // Each of the 18 beams is 10° wide and followed by a gap of 10°: the first spans 3° to 13°, the
  // second 23° to 33°. The reach of 300 exceeds the 206 units from the hub to a corner.
  const beams = Array.from({ length: 18 }, (_, index) => {
    const angle = (index * 20 + 3) * (Math.PI / 180);
    const next = angle + 10 * (Math.PI / 180);
    const reach = 300;
    return `M0 0L${reach * Math.cos(angle)} ${reach * Math.sin(angle)}L${reach * Math.cos(next)} ${reach * Math.sin(next)}z`;
  });
  // All beams form one path because the gradient is fitted to a shape's bounding box. Separate
  // paths would each get a glow of their own instead of one around the hub.
  const burst = group('translate(180 100)', path(beams.join(''), light.fill));
  return drawing(360, 200, light.definition, fadingDown(360, 200, burst));
}

/** The empty board on which players are looked for. */
export function searchBoard(): Drawing {
  const glow = radial([
    [0, '#3B2170'],
    [0.7, '#2A1652', 0.75],
    [1, '#170C29', 0],
  ]);
  const cells: string[] = [];
  for (let row = 0; row < 15; row += 1) {
    for (let column = 0; column < 15; column += 1) {
      // True when exactly one of column and row is in the middle band of 6 to 8. Row 2, column 7
      // belongs to an arm, while the centre (both) and the yards (neither) are skipped.
      const isArm = (column > 5 && column < 9) !== (row > 5 && row < 9);
      if (!isArm) {
        continue;
      }
      // The lighter middle lane of each arm, without its outermost cell: in column 7 these are
      // rows 1 to 5 and 9 to 13.
      const isStretch =
        (column === 7 && row > 0 && row < 14) || (row === 7 && column > 0 && column < 14);
      cells.push(
        rect(column * 24 + 1, row * 24 + 1, 22, 22, 3.6, isStretch ? '#4A307D' : '#38245F'),
      );
    }
  }
  // A yard takes 6 × 6 cells, or 144 units. The inset of 0.8 leaves room for the outer half of the
  // border, 0.7, so it isn't cut off at the edge of the board.
  const yards = [
    [0, 0],
    [9, 0],
    [0, 9],
    [9, 9],
  ].map(([column = 0, row = 0]) =>
    rect(column * 24 + 0.8, row * 24 + 0.8, 142.4, 142.4, 16, '#24143C', {
      stroke: '#412A63',
      'stroke-width': 1.4,
    }),
  );
  return drawing(
    360,
    360,
    glow.definition,
    rect(0, 0, 360, 360, 0, glow.fill),
    ...cells,
    ...yards,
    rect(145, 145, 70, 70, 5, '#4A307F'),
    stroke('M146.5 146.5L213.5 213.5M213.5 146.5L146.5 213.5', '#22123F', 2, {
      'stroke-linecap': 'butt',
    }),
    circle(180, 180, 15, '#22123F'),
    circle(180, 180, 12, '#6544A4'),
    placed(path(SMALL_CROWN, '#22123F'), 24, 180, 180, 16),
  );
}

/**
 * The lowest 8 units belong to the tip, which is 16 wide at its base. With corners of radius 10,
 * the outline needs a width of at least 36 and a height of at least 28 to avoid crossing itself.
 */
const bubble = (width: number, height: number, fill: string): Drawing => {
  const body = height - 8;
  const middle = width / 2;
  return drawing(
    width,
    height,
    path(
      `M10 0H${width - 10}a10 10 0 0 1 10 10V${body - 10}a10 10 0 0 1 -10 10H${middle + 8}L${middle} ${height}L${middle - 8} ${body}H10a10 10 0 0 1 -10 -10V10a10 10 0 0 1 10 -10z`,
      fill,
    ),
  );
};

/** Speech bubbles that point at what they speak of. */
export const bubbles = {
  large: bubble(125, 60, '#F4F2F8'),
  regular: bubble(135, 48, '#F4F2F8'),
  small: bubble(100, 35, '#F4F2F8'),
};

/** The light that rises from below in the yard of whoever has the turn. */
export function turnGlow(): Drawing {
  // The colour is the same at every stop and only the opacity falls, so the light fades without
  // turning grey. Its centre is the middle of the lower edge.
  const light = radial(
    [
      [0, '#FFF3D0'],
      [0.55, '#FFF3D0', 0.45],
      [1, '#FFF3D0', 0],
    ],
    { x: 0.5, y: 1, r: 0.9 },
  );
  return drawing(130, 130, light.definition, rect(0, 0, 130, 130, 10, light.fill));
}

/** Bars of a link from 0 to 4; drawn mirrored by the table, so the tall one stands on the left. */
export function linkBars(bars: 0 | 1 | 2 | 3 | 4, color: string): Drawing {
  return drawing(
    24,
    24,
    ...[0, 1, 2, 3].map((index) => {
      // All bars stand on y = 19.7 and grow to the left, from 3.9 high at x = 16 to 13.5 at x =
      // 2.8. The shortest lights up first.
      const height = 3.9 + index * 3.2;
      const isLit = index < bars;
      return rect(16 - index * 4.4, 19.7 - height, 3.1, height, 1.2, isLit ? color : '#FFFFFF', {
        opacity: isLit ? 1 : 0.3,
      });
    }),
  );
}

/**
 * The knob keeps 3 units from the edge on either side, and the text moves to the half that it
 * leaves free.
 */
export const autoRoll = (isOn: boolean): Drawing =>
  drawing(
    64,
    20,
    rect(0.5, 0.5, 63, 19, 9.5, isOn ? '#00A35A' : '#3C2761', {
      stroke: isOn ? '#3FBF86' : '#6B4E99',
      'stroke-width': 1,
    }),
    circle(isOn ? 54 : 10, 10, 7, '#FFFFFF'),
    lettering('Auto roll', {
      x: isOn ? 25.5 : 39,
      y: 13.2,
      size: 8.6,
      weight: 600,
      fill: '#FFFFFF',
    }),
  );

export const safeCellShield = () => {
  const shape =
    'M12 2.5c2.6 1.9 5.2 2.8 8 3v6c0 4.9-3.2 8.3-8 10-4.8-1.7-8-5.1-8-10v-6c2.8-.2 5.4-1.1 8-3z';
  return (
    path(shape, '#FFF9EE', { stroke: '#FFF9EE', 'stroke-width': 2.4, 'stroke-linejoin': 'round' }) +
    clipped(path(shape, '#7A4FB5'), path(shape, '#7A4FB5'), path('M12 0H24V24H12z', '#5F3796')) +
    stroke('M8.5 12.2L11.2 14.9L15.8 9.5', '#FFFFFF', 2.2)
  );
};

export const halo = (color: string) => {
  const light = radial([
    [0, color, 0.9],
    [0.5, color, 0.35],
    [1, color, 0],
  ]);
  // Put the definition into the drawing once; `disc` can then be called for many places. The
  // gradient adapts to each circle's size.
  return {
    definition: light.definition,
    disc: (x: number, y: number, r: number) => circle(x, y, r, light.fill),
  };
};

/** The country that a league's players come from, its states told apart. */
export const indiaMap = (): Drawing => {
  // Draws every state in one pass. The broad pass must be finished before the thin one starts, or
  // a state's wide edge would cover its neighbours. What remains of it is a lighter rim around the
  // whole country.
  const states = (fill: string, edge: string, width: number) =>
    india.locations
      .map(({ path: shape }) =>
        path(shape, fill, { stroke: edge, 'stroke-width': width, 'stroke-linejoin': 'round' }),
      )
      .join('');
  return {
    ...drawing(
      300,
      341,
      group('scale(0.49)', states('#6B4E99', '#6B4E99', 5), states('#3F2870', '#56398C', 1)),
    ),
    scale: 2.5,
  };
};
