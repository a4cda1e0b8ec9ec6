import { mark, SHIELD, SMALL_CROWN } from './marks';
import { colorsClockwise, gold, type PlayerColor, players } from './palette';
import {
  circle,
  type Drawing,
  drawing,
  faded,
  group,
  path,
  placed,
  radial,
  rect,
  stroke,
} from './svg';

const CELL = 24;
const GRID_TOP = 63.35;
const BODY = '#24123F';
const UNDERSIDE = '#0B0418';
const FACE = 22.4;
const MARGIN = (CELL - FACE) / 2;

type Cell = readonly [column: number, row: number];

/**
 * Layout of the four quadrants, clockwise from the lower left one. Cells are [column, row].
 * - `yard`: its upper left cell.
 * - `seat`: 1 if the profile image is at the lower edge of the board, -1 at the upper one.
 * - `turn`: the cell with the arrow where pawns turn towards home. `arrow` is its angle.
 * - `stretch`: the first of the five coloured cells to home. `step` leads to the next one.
 */
const QUADRANTS = [
  {
    yard: [0, 9],
    seat: 1,
    start: [6, 13],
    shield: [8, 12],
    turn: [7, 14],
    arrow: 0,
    stretch: [7, 13],
    step: [0, -1],
  },
  {
    yard: [0, 0],
    seat: -1,
    start: [1, 6],
    shield: [2, 8],
    turn: [0, 7],
    arrow: 90,
    stretch: [1, 7],
    step: [1, 0],
  },
  {
    yard: [9, 0],
    seat: -1,
    start: [8, 1],
    shield: [6, 2],
    turn: [7, 0],
    arrow: 180,
    stretch: [7, 1],
    step: [0, 1],
  },
  {
    yard: [9, 9],
    seat: 1,
    start: [13, 8],
    shield: [12, 6],
    turn: [14, 7],
    arrow: 270,
    stretch: [13, 7],
    step: [-1, 0],
  },
] as const;

const centre = ([column, row]: Cell) => ({
  x: (column + 0.5) * CELL,
  y: GRID_TOP + (row + 0.5) * CELL,
});

function tile([column, row]: Cell, face: string, lip: string): string {
  const x = column * CELL + MARGIN;
  const y = GRID_TOP + row * CELL + MARGIN;
  return rect(x, y, FACE, FACE, 3.6, lip) + rect(x, y, FACE, FACE - 1.4, 3.6, face);
}

const ARROW = 'M12 5l6.4 7h-3.8v7H9.4v-7H5.6z';

/** SVG path of a rectangle with a radius for each corner, clockwise from the upper left one. */
function roundedRectangle(
  x: number,
  y: number,
  width: number,
  height: number,
  radii: readonly number[],
): string {
  const [a = 0, b = 0, c = 0, d = 0] = radii;
  return `M${x + a} ${y}H${x + width - b}a${b} ${b} 0 0 1 ${b} ${b}V${y + height - c}a${c} ${c} 0 0 1 ${-c} ${c}H${x + d}a${d} ${d} 0 0 1 ${-d} ${-d}V${y + a}a${a} ${a} 0 0 1 ${a} ${-a}z`;
}

function yard(quadrant: number, color: PlayerColor): string {
  const { yard: base, tileLip, well, pawn, mark: name } = players[color];
  const [column, row] = QUADRANTS[quadrant]?.yard ?? [0, 0];
  const x = column * CELL + 1;
  const y = GRID_TOP + row * CELL + 1;
  const outerCorner = [3, 0, 1, 2][quadrant];
  const radii = [0, 1, 2, 3].map((index) => (index === outerCorner ? 16 : 6));
  const inner = radii.map((radius) => Math.max(9, radius - 5));
  return [
    path(roundedRectangle(x, y, 142, 142, radii), tileLip),
    path(roundedRectangle(x, y, 142, 140, radii), base),
    path(roundedRectangle(x + 8, y + 8, 126, 124, inner), tileLip),
    path(roundedRectangle(x + 8, y + 9.8, 126, 122.2, inner), well),
    faded(0.09, mark(name, pawn, x + 71, y + 71, 78)),
  ].join('');
}

/** Ring around a player's profile image. Half of it is on the board. */
function seat(quadrant: number, color: PlayerColor): string {
  const { yard: base, tileLip, mark: name, pawn } = players[color];
  const layout = QUADRANTS[quadrant];
  if (!layout) {
    return '';
  }
  const x = (layout.yard[0] + 3) * CELL;
  const isBelow = layout.seat > 0;
  const y = isBelow ? GRID_TOP + 15 * CELL + 5.1 : GRID_TOP - 5.1;
  return [
    isBelow ? circle(x, y + 3.5, 29, UNDERSIDE) : '',
    isBelow ? circle(x, y + 0.8, 29, tileLip) : '',
    circle(x, y, 29, base),
    circle(x, y, 26.3, '#10061D'),
    faded(0.3, mark(name, pawn, x, y, 23)),
  ].join('');
}

function home(colors: readonly PlayerColor[]): string {
  const x = 7.5 * CELL;
  const y = GRID_TOP + 7.5 * CELL;
  // The lower one of four triangles that meet in the centre. The others are rotated copies.
  const wedge =
    'M-28.6 34.6H28.6A2.2 2.2 0 0 0 30.2 30.8L0 .6L-30.2 30.8A2.2 2.2 0 0 0 -28.6 34.6z';
  const wedges = colors.map((color, quadrant) =>
    group(`translate(${x} ${y}) rotate(${quadrant * 90})`, path(wedge, players[color].tile)),
  );
  return [
    ...wedges,
    circle(x, y, 13.4, BODY),
    circle(x, y, 11.3, gold.base),
    placed(path(SMALL_CROWN, gold.dark), 24, x, y, 16.5),
  ].join('');
}

const isTrack = (column: number, row: number) =>
  (column > 5 && column < 9) !== (row > 5 && row < 9);

/** The board as the player of this colour sees it, with that player's yard at the lower left. */
export function board(homeColor: PlayerColor): Drawing {
  const first = colorsClockwise.indexOf(homeColor);
  const colors = QUADRANTS.map(
    (_, quadrant) => colorsClockwise[(first + quadrant) % 4] ?? homeColor,
  );
  const cells: string[] = [];
  for (let row = 0; row < 15; row += 1) {
    for (let column = 0; column < 15; column += 1) {
      if (isTrack(column, row)) {
        cells.push(tile([column, row], '#FCF5E8', '#D9CBB3'));
      }
    }
  }
  const owned = QUADRANTS.map((layout, quadrant) => {
    const { tile: face, tileLip, mark: name, markColor } = players[colors[quadrant] ?? homeColor];
    const start = centre(layout.start);
    const shield = centre(layout.shield);
    const turn = centre(layout.turn);
    const stretch = [0, 1, 2, 3, 4].map((step) =>
      tile(
        [layout.stretch[0] + step * layout.step[0], layout.stretch[1] + step * layout.step[1]],
        face,
        tileLip,
      ),
    );
    return [
      ...stretch,
      tile(layout.start, face, tileLip),
      mark(name, markColor, start.x, start.y - 0.6, 15),
      tile(layout.shield, '#E3D6F4', '#B7A2D6'),
      placed(path(SHIELD, '#7A4FB5'), 24, shield.x, shield.y - 0.6, 16.4),
      group(
        `rotate(${layout.arrow} ${turn.x} ${turn.y - 0.6})`,
        placed(path(ARROW, face), 24, turn.x, turn.y - 0.6, 19.5),
      ),
    ].join('');
  });
  return drawing(
    360,
    486.7,
    rect(0, GRID_TOP + 3.5, 360, 360, 17, UNDERSIDE),
    rect(0, GRID_TOP, 360, 360, 17, BODY),
    ...cells,
    ...owned,
    home(colors),
    ...colors.map((color, quadrant) => yard(quadrant, color)),
    ...colors.map((color, quadrant) => seat(quadrant, color)),
  );
}

/** The empty board that is shown while the app searches for opponents. */
export function searchBoard(): Drawing {
  const glow = radial([
    [0, '#3B2170'],
    [0.7, '#2A1652', 0.75],
    [1, '#170C29', 0],
  ]);
  const cells: string[] = [];
  for (let row = 0; row < 15; row += 1) {
    for (let column = 0; column < 15; column += 1) {
      if (!isTrack(column, row)) {
        continue;
      }
      const isStretch =
        (column === 7 && row > 0 && row < 14) || (row === 7 && column > 0 && column < 14);
      cells.push(
        rect(column * 24 + 1, row * 24 + 1, 22, 22, 3.6, isStretch ? '#4A307D' : '#38245F'),
      );
    }
  }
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
