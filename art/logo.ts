import { fourMarks, mark } from './marks';
import { dieBody } from './pieces';
import { type Drawing, drawing, ellipse, lettering, path, placed, radial, rect } from './svg';

/** The game's name below a die. */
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

/** A dark die, for screens that have no content yet. */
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

/** Background of the app icon: the brand's violet, lighter in the centre. */
export function iconBackground(size: number, corner = 0): string {
  const glow = radial([
    [0, '#5B2FA8'],
    [1, '#2F1A63'],
  ]);
  return glow.definition + rect(0, 0, size, size, corner, glow.fill);
}

export const iconDie = (size: number, width: number) =>
  placed(dieBody() + fourMarks(32, 30, 12.4, 21.6), 64, size / 2, size * 0.52, width);

/** The app icon as on a phone's home screen, with round corners. */
export const appIcon = (size: number): Drawing =>
  drawing(size, size, iconBackground(size, size * 0.22), iconDie(size, size * 0.78));
