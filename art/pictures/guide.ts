/*
 * Draws the pages of the guide on a night-blue card of 280 × 200. Most pages show a row of cells
 * with pieces on it, and cellX gives the centre of a cell to everything that has to line up with
 * the row. Later content covers earlier content, so a page lists its cells first, then the faded
 * pawn at the start of a move, the arrow, and the pawn at its end. The drawings are made once,
 * when the module loads.
 */
import { SHIELD, SMALL_CROWN } from '../marks';
import { gold, players, white } from '../palette';
import { die, pawn } from '../pieces';
import { type Drawing, drawing, lettering, linear, path, placed, rect, stroke } from '../svg';
import { star } from '../treasure';

const CELL = 40;
/** Upper edge of the row of cells. */
const ROW_TOP = 120;

/** Illustration for one page of the guide "How to play". */
const page = (...content: string[]): Drawing => {
  // The gradient has two parts: the definition has to go into the same drawing as the shape that
  // uses its fill.
  const night = linear([
    [0, '#3C2274'],
    [1, '#22123F'],
  ]);
  return drawing(280, 200, night.definition, rect(0, 0, 280, 200, 12, night.fill), ...content);
};

/**
 * Centre of a cell in a row that is itself centred on 140. With 6 cells, index 1 gives 140 + (1 -
 * 2.5) × 40 = 80 and index 4 gives 200. Seven cells fill the full width of 280, so a longer row
 * would be cut off.
 */
const cellX = (count: number, index: number) => 140 + (index - (count - 1) / 2) * CELL;

/**
 * The keys of special are cell indexes from 0, and its values replace the cream colour of those
 * cells.
 */
const cells = (count: number, special: Readonly<Record<number, string>> = {}) =>
  Array.from({ length: count }, (_, index) => {
    const x = cellX(count, index) - CELL / 2;
    const color = special[index] ?? '#FCF5E8';
    // Both rectangles start at the same height, but the upper one is 2 shorter, which leaves a
    // darker lip at the bottom. The inset of 1 on each side makes a gap of 2 between neighbours.
    return (
      rect(x + 1, ROW_TOP + 1, CELL - 2, CELL - 2, 6, '#D9CBB3') +
      rect(x + 1, ROW_TOP + 1, CELL - 2, CELL - 4, 6, color)
    );
  }).join('');

/**
 * Centred at 128 with a size of 46, the content reaches from 105 to 151 and so rises above the
 * cell, whose top is at 120.
 */
const onCell = (content: string, x: number) => placed(content, 48, x, ROW_TOP + 8, 46);
/**
 * The opacity applies to the group as a whole, so overlapping shapes inside it don't show through
 * each other.
 */
const faded = (content: string) => `<g opacity="0.4">${content}</g>`;

/** A dotted, curved arrow above the cells. */
const arrow = (from: number, to: number, color = gold.base) => {
  const y = ROW_TOP - 20;
  // Points from the tip back towards the start, so that the arrowhead opens the right way for
  // moves in both directions. From 80 to 200 it is -1, and the two arms begin at x = 191 and x =
  // 199.
  const back = to < from ? 1 : -1;
  return (
    stroke(`M${from} ${y}Q${(from + to) / 2} ${y - 40} ${to} ${y - 2}`, color, 2.8, {
      'stroke-dasharray': '1 6',
    }) + stroke(`M${to + back * 9} ${y - 7}L${to} ${y}L${to + back * 1} ${y - 11}`, color, 2.8)
  );
};

const label = (text: string, x: number, y: number, fill = gold.base) =>
  lettering(text, { x, y, size: 17, weight: 700, fill });

/** The time is over, and the player with the higher score has a crown. */
const timeUp = (length: string): Drawing =>
  page(
    rect(94, 18, 92, 34, 10, '#1A0D36'),
    lettering('00:00', { x: 140, y: 42, size: 20, weight: 700, fill: white }),
    lettering(`of ${length}`, { x: 140, y: 68, size: 12, weight: 500, fill: '#B9A8D9' }),
    placed(path(SMALL_CROWN, gold.base), 24, 84, 76, 28),
    placed(pawn('green'), 48, 84, 118, 64),
    label('112', 84, 172),
    faded(placed(pawn('blue'), 48, 196, 118, 64)),
    label('97', 196, 172, '#B9A8D9'),
  );

/**
 * The count given to cellX has to equal the count given to cells on the same page. Index 3 lies at
 * 180 in a row of 5, but at 160 in a row of 6.
 */
export const guidePictures: Readonly<Record<string, Drawing>> = {
  HowToPlay1: page(
    cells(6),
    faded(onCell(pawn('green'), cellX(6, 1))),
    arrow(cellX(6, 1), cellX(6, 4)),
    onCell(pawn('green'), cellX(6, 4)),
    placed(die(3), 64, 140, 40, 42),
    label('+3', cellX(6, 5), ROW_TOP - 8),
  ),
  HowToPlay2: timeUp('8 minutes'),
  HowToPlayFast2: timeUp('4 minutes'),
  HowToPlay3: page(
    cells(5),
    faded(onCell(pawn('green'), cellX(5, 1))),
    arrow(cellX(5, 1), cellX(5, 3)),
    onCell(pawn('green'), cellX(5, 3)),
    placed(pawn('red'), 48, 246, 48, 40),
    stroke(
      `M${cellX(5, 3) + 12} ${ROW_TOP - 16}Q${236} ${ROW_TOP - 22} 244 ${76}`,
      players.red.light,
      2.8,
      {
        'stroke-dasharray': '1 6',
      },
    ),
    lettering('0 points', { x: 240, y: 20, size: 12, weight: 600, fill: players.red.light }),
  ),
  HowToPlay4: page(
    cells(5, { 0: '#E3D6F4', 2: players.blue.yard }),
    placed(path(SHIELD, '#B38BE8'), 24, cellX(5, 0), 68, 30),
    onCell(pawn('yellow'), cellX(5, 0)),
    star(gold.base, cellX(5, 2), 68, 14),
    onCell(pawn('blue'), cellX(5, 2)),
    onCell(pawn('green'), cellX(5, 4) - 9),
    onCell(pawn('green'), cellX(5, 4) + 9),
    lettering('×2', { x: cellX(5, 4), y: 76, size: 20, weight: 700, fill: '#8DF08B' }),
  ),
  HowToPlay5: page(
    cells(4, { 3: players.green.yard }),
    faded(onCell(pawn('green'), cellX(4, 1))),
    arrow(cellX(4, 1), cellX(4, 3)),
    star(white, cellX(4, 3), ROW_TOP + 19, 13),
    onCell(pawn('green'), cellX(4, 3)),
    placed(die(6), 64, 60, 50, 42),
    lettering('Play again', { x: 216, y: 44, size: 15, weight: 700, fill: gold.base }),
  ),
};
