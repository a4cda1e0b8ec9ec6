/*
 * Draws the icons, form controls and document pictures for the identity check. Small helpers fix
 * the box of each kind: 24 for signs, 16 for checkboxes, 20 for radio options and 164 for the card
 * with its state. Checkboxes and radio options exist in brand colours and in neutral ones, made by
 * the same helpers, so a change of shape reaches both sets. The states of a document share one
 * card and differ in the badge painted over its corner.
 */
import { outline } from '../icons';
import { SHIELD } from '../marks';
import { background, quiet, white } from '../palette';
import { documentPicture } from '../portraits';
import {
  circle,
  clipped,
  type Drawing,
  drawing,
  ellipse,
  group,
  lettering,
  path,
  placed,
  rect,
  ring,
  stroke,
} from '../svg';

/**
 * A single colour, unlike the lilac of the palette, which is a set of shades. Importing that one
 * here as well would clash with this name.
 */
const lilac = '#C5AAE2';
const green = '#00AA2F';
const yellow = '#FFBA0C';
const darkGreen = '#007A21';
const red = '#FF606A';

const sign = (name: string, color: string, width = 2) =>
  drawing(24, 24, outline(name, color, width));

/**
 * The coordinates belong to the box of 16, so the tick only sits correctly inside box().
 */
const tick = (color: string, width: number) => stroke('M5.4 8.3L7.4 10.3L10.9 6.1', color, width);

const box = (content: string) => drawing(16, 16, content);

/**
 * The stroke runs along the middle of the edge, half of it outside. Moving the rectangle in by
 * 0.8, half of 1.6, puts the outer edge exactly on the border of the box: 0.8 + 14.4 + 0.8 = 16.
 * The empty box is therefore as large as the filled one.
 */
const emptyBox = (color: string) =>
  box(rect(0.8, 0.8, 14.4, 14.4, 3.2, 'none', { stroke: color, 'stroke-width': 1.6 }));

/**
 * The ring reaches 8.6 + 0.8 = 9.4 from the centre and so stays inside the box of 20. A dot of
 * radius 5 leaves a gap of 2.8 to its inner edge.
 */
const option = (color: string, dot = '') => drawing(20, 20, ring(10, 10, 8.6, color, 1.6), dot);

/** An identity card with a photo and three lines of text, 164 × 164. */
const card = () =>
  [
    ellipse(78, 149, 66, 6, '#000000', { opacity: 0.3 }),
    rect(7, 41, 132, 94, 11, '#B9A27C'),
    rect(7, 37, 132, 94, 11, '#FFF9EC'),
    path('M7 57V48a11 11 0 0 1 11-11h110a11 11 0 0 1 11 11v9z', '#8B5BD6'),
    rect(18, 45, 36, 4, 2, white, { opacity: 0.9 }),
    clipped(
      rect(18, 67, 42, 52, 6, white),
      group('translate(12.4 67) scale(.83)', documentPicture),
    ),
    rect(70, 70, 56, 7, 3.5, '#2A1546'),
    rect(70, 83, 44, 5, 2.5, '#B7A2D6'),
    rect(70, 94, 34, 5, 2.5, '#B7A2D6'),
  ].join('');

/** The identity card with a round badge at its lower right corner, which shows its state. */
const cardWith = (fill: string, shade: string, symbol: string) =>
  drawing(
    164,
    164,
    card(),
    group(
      'translate(106 90)',
      circle(25, 25, 29, background),
      circle(25, 26.5, 24, shade),
      circle(25, 24.5, 24, fill),
      symbol,
    ),
  );

/**
 * Drawn in the 24 box of the shield and enlarged to 64. The first path, in the background colour
 * with a stroke of 3.4, must come first: half of the stroke lies outside the shield and cuts a gap
 * of about 4.5 between it and the card. The third path darkens the right half. The flat ends of
 * the shackle are hidden by the lock's body, which starts at 10.5, above their end at 10.8.
 */
const lockedShield = group(
  'translate(101 84) scale(2.667)',
  path(SHIELD, background, { stroke: background, 'stroke-width': 3.4, 'stroke-linejoin': 'round' }),
  path(SHIELD, '#8B5BD6'),
  path('M12 2.5c2.6 1.9 5.2 2.8 8 3v6c0 4.9-3.2 8.3-8 10z', '#6D3FBC'),
  stroke('M9.3 10.8V9.3a2.7 2.7 0 0 1 5.4 0v1.5', white, 1.5, { 'stroke-linecap': 'butt' }),
  rect(7.9, 10.5, 8.2, 6.2, 1.3, white),
  circle(12, 13.5, 1.1, '#6D3FBC'),
);

// biome-ignore format: rows of squares, dark where there is a 1
const CODE = ['0101111', '1011011', '0010110', '1101011', '1001101', '1110110', '1100101'];

/** Example of a good photo of a document: complete, from above, on a plain table. */
function samplePan(): Drawing {
  const ink = '#1A2A3A';
  // Here x is the left edge of the text, because of the anchor, so lines of different length start
  // below each other.
  const write = (text: string, x: number, y: number, size: number, fill = ink, spacing = 0) =>
    lettering(text, { x, y, size, weight: 600, fill, spacing, anchor: 'start' });
  // Draws a dark square for a 1 and nothing for a 0, where the card shows through. The 7 rows of 7
  // squares cover 7 × 6.1 = 42.7 in each direction, from (209, 39) to about (252, 82).
  const square = (bit: string, column: number, row: number) =>
    bit === '1' ? rect(209 + column * 6.1, 39 + row * 6.1, 6.1, 6.1, 0, ink) : '';
  // The portrait is larger than its frame and starts at x = 4, left of the frame's edge at 13.
  // Clipping removes what sticks out.
  const face = clipped(
    rect(13, 42, 56, 67, 4, white),
    group('translate(4 42) scale(1.1)', documentPicture),
  );
  // Inside this function the name hides the card() above. All positions count from the card's own
  // upper left corner. The group at the end turns the card around that corner and then moves it,
  // so the upper right corner rises by about 6.5, from 23 to 16.5, and the whole card still fits
  // on the table.
  const card = [
    rect(1, 3, 266, 165, 10, '#2B1D38'),
    rect(0, 0, 266, 165, 10, '#DCE9F3'),
    path('M0 29V10A10 10 0 0 1 10 0H256A10 10 0 0 1 266 10V29z', '#2B5F8F'),
    write('PERMANENT ACCOUNT NUMBER CARD', 13, 19, 10.4, white),
    face,
    write('Name', 81, 50, 7, '#5C6E80'),
    write('ARJUN MEHTA', 81, 62, 11.5),
    write('Date of birth', 81, 79, 7, '#5C6E80'),
    write('14/08/1996', 81, 91, 11.5),
    ...CODE.flatMap((bits, row) => [...bits].map((bit, column) => square(bit, column, row))),
    stroke(
      'M15 134C18 127 20 125 21 128S20 139 23 136S31 125 34 127S36 134 40 132S48 125 51 127S54 133 62 128',
      ink,
      1.5,
    ),
    write('BQTPM4821K', 81, 139, 18, ink, 1.4),
  ];
  const grain = (y: number) => rect(0, y, 328, 2, 0, '#43324F');
  // Must be painted before the grain and the card, since it covers the full picture.
  const table = rect(0, 0, 328, 204, 10, '#4B3A5C');
  return drawing(
    328,
    204,
    table,
    grain(58),
    grain(131),
    group('translate(29.5 23) rotate(-1.4)', ...card),
  );
}

/**
 * Images of the KYC SDK. Some are built into its theme. The backend serves the others, and names
 * them in the texts of each screen.
 */
export const identityPictures: Readonly<Record<string, Drawing>> = {
  modalCloseButton: sign('x', white),
  back: sign('arrow-left', white),
  cross: drawing(12, 12, stroke('M2.5 2.5l7 7M9.5 2.5l-7 7', white, 1.5)),
  downArrow: sign('chevron-down', white),
  arrow: sign('chevron-right', quiet),
  gallery: sign('photo', lilac),
  toastIcon: sign('circle-check', background),
  somethingWrong: drawing(64, 64, placed(outline('alert-triangle', red, 1.6), 24, 32, 32, 60)),
  checked: box(rect(0, 0, 16, 16, 4, green) + tick(white, 1.9)),
  unchecked: emptyBox(lilac),
  selectedRadioOption: option(green, circle(10, 10, 5, green)),
  unselectedRadioOption: option(lilac),

  // Neutral colours, which fit every brand.
  neutralBack: sign('chevron-left', white),
  neutralToastIcon: sign('check', background, 2.4),
  neutralChecked: box(rect(0, 0, 16, 16, 4, white) + tick(background, 1.9)),
  neutralUnchecked: emptyBox('#D0D9E7'),
  neutralSelectedRadioOption: option(white, circle(10, 10, 5, white)),
  neutralUnselectedRadioOption: option('#D0D9E7'),

  // States of a document.
  kyc: drawing(164, 164, card(), lockedShield),
  checking: cardWith(yellow, '#C98300', stroke('M25 11.5v13.5l8.5 5', '#3A2200', 4.6)),
  failed: cardWith('#EF3938', '#9E1B1E', stroke('M16.5 16l17 17M33.5 16l-17 17', white, 5)),
  verified: drawing(
    64,
    64,
    circle(32, 32, 32, green),
    stroke('M19 33.5L28 42.5L45.5 23.5', white, 6),
  ),

  pan: sign('id', lilac, 1.8),
  home: sign('home', lilac, 1.8),
  bank: sign('building-bank', lilac, 1.8),
  up: sign('chevron-up', white),
  bullet: drawing(9, 12, path('M1.5 1.5L8 6L1.5 10.5z', lilac)),
  clock: sign('clock', yellow, 2.2),
  error: sign('alert-circle', red, 2.2),
  triangle: sign('alert-triangle', red, 2.2),
  info: sign('info-circle', lilac, 2.2),
  notice: sign('info-circle', yellow, 2.2),
  camera: sign('camera', lilac, 2.2),
  file: sign('file-text', lilac, 2.2),
  upload: sign('camera', darkGreen, 2.2),
  again: sign('refresh', darkGreen, 2.2),
  example: sign('photo', green, 2.2),
  samplePan: samplePan(),
  pdf: drawing(
    328,
    204,
    rect(0, 0, 328, 204, 10, '#4B3A5C'),
    placed(outline('file-type-pdf', white, 1.4), 24, 164, 102, 84),
  ),
};
