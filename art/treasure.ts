/*
 * Builds pictures as strings of SVG markup. The drawing functions join the strings of the shape
 * helpers, and later pieces are painted over earlier ones, so their order decides what stays
 * visible. Finished drawings can be nested: the purse draws a reduced rupee coin first and then
 * covers its lower part.
 */
import { outline } from './icons';
import { gold, lilac, players } from './palette';
import { circle, clipped, ellipse, group, path, placed, rect, ring, stroke } from './svg';

interface CoinColors {
  base: string;
  /**
   * Shows only as a crescent at the lower right, because a slightly smaller disc in the base
   * colour, shifted up and to the left, covers the rest.
   */
  shade: string;
  /** Colour of the ring on the coin's face. */
  deep: string;
  /**
   * Fills the disc behind the face. It lies 2 further right and 3 lower, and the strip that sticks
   * out makes the coin look thick.
   */
  edge: string;
}

/** A thick coin, lit from the upper left, 64 × 64. */
const coin = ({ base, shade, deep, edge }: CoinColors, symbol: string) =>
  circle(33.6, 34.6, 28.6, edge) +
  clipped(
    circle(31.6, 31.6, 29, base),
    circle(31.6, 31.6, 29, shade),
    circle(29.6, 29.2, 28.8, base),
  ) +
  ring(31, 31, 22, deep, 2.7) +
  symbol;

export const rupeeCoin = () =>
  coin(
    { base: gold.base, shade: '#EBB530', deep: gold.deep, edge: gold.deep },
    placed(outline('currency-rupee', gold.dark, 2.9), 24, 31, 31, 32),
  );

export const creditCoin = () =>
  coin(
    { ...lilac, edge: '#4B1E94' },
    circle(24.2, 23.8, 4.9, '#FFFFFF') +
      circle(38.4, 38.4, 4.9, '#FFFFFF') +
      stroke('M40 21.5L23.4 41.4', '#FFFFFF', 5.2),
  );

/**
 * The highlight scales with the jewel: at radius 10 its centre is 3 to the left and 3.4 up, with
 * radius 2.8, so it stays inside the stone.
 */
const jewel = (x: number, y: number, r: number, color: string) =>
  circle(x, y, r, color) + circle(x - r * 0.3, y - r * 0.34, r * 0.28, '#FFFFFF', { opacity: 0.9 });

/** The winner's crown, 100 × 86. */
export const crown = () => {
  const body =
    'M7.2 31L28 38.4L50 12L72 38.4L92.8 31L84.8 77.4A4 4 0 0 1 80.8 80.6H19.2A4 4 0 0 1 15.2 77.4z';
  // The brown copy comes first and 4.4 lower, so it shows as a rim below the gold. Its base lies
  // at 80.6 + 4.4 = 85, just within the height of 86. The jewels come last to cover the tips.
  return [
    group('translate(0 4.4)', path(body, '#8A4B00')),
    clipped(
      path(body, gold.base),
      path(body, gold.base),
      path('M66.6 26L70 84H100V20z', gold.shade),
    ),
    stroke('M19.5 64H80.5', '#B87808', 3.4),
    jewel(10.6, 25, 7.5, players.green.pawn),
    jewel(50, 9, 8.8, players.red.pawn),
    jewel(89.4, 25, 7.5, players.blue.pawn),
  ].join('');
};

/** A cup, 48 × 48. */
export const cup = () =>
  [
    stroke('M13 8.5H5.4V11C5.4 17 9 20.6 14 21.4', gold.shade, 3.4, { 'stroke-linecap': 'butt' }),
    stroke('M35 8.5H42.6V11C42.6 17 39 20.6 34 21.4', gold.shade, 3.4, {
      'stroke-linecap': 'butt',
    }),
    rect(21.2, 28, 5.6, 11, 0, gold.shade),
    path('M11.5 4H36.5V16.5C36.5 24.5 31.5 30.5 24 30.5S11.5 24.5 11.5 16.5z', gold.base),
    path('M31 4H36.5V16.5C36.5 24.5 31.5 30.5 24 30.5C28.5 27.5 31 22.5 31 16.5z', gold.shade),
    rect(12.4, 36.6, 23.2, 7.4, 1.8, gold.base),
  ].join('');

/** A wallet with a coin in it, 64 × 58. */
export const purse = () =>
  [
    ellipse(36, 54.6, 22, 3.2, '#0B0418', { opacity: 0.4 }),
    placed(rupeeCoin(), 64, 33.6, 14, 25.5),
    rect(14, 20, 44, 32.6, 6, '#5A2E9E'),
    rect(14, 20, 44, 30, 6, '#B48CF0'),
    rect(14, 21.3, 44, 28.7, 5.6, '#8A5BD1'),
    path('M58 32H47a4.6 4.6 0 0 0 0 9.2H58z', '#5A2E9E'),
    circle(48.2, 36.6, 2.1, gold.base),
  ].join('');

export const star = (fill: string, x: number, y: number, size: number) =>
  placed(
    path(
      'M12 0C12.9 7.6 16.4 11.1 24 12C16.4 12.9 12.9 16.4 12 24C11.1 16.4 7.6 12.9 0 12C7.6 11.1 11.1 7.6 12 0z',
      fill,
    ),
    24,
    x,
    y,
    size,
  );
