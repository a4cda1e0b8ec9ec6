import { iconBackground, iconDie } from '../logo';
import { fourMarks } from '../marks';
import { restingDie } from '../pieces';
import { type Drawing, drawing, placed, rect, without } from '../svg';

/** Size of an adaptive icon. Launchers may show only a circle of 66 in its centre. */
const BOX = 108;

/** A die in one colour, 64 × 64, for icons whose colour the system chooses. */
const cutDie = without(fourMarks(32, 32, 13, 24, '#000000'), 64, rect(3, 3, 58, 58, 15, '#FFFFFF'));

const png = (size: number, pixels: number, ...content: string[]): Drawing => ({
  ...drawing(size, size, ...content),
  scale: pixels / size,
  png: true,
});

/** Launcher icon, notification icon and splash screen, which the system shows. */
export const launcherPictures: Readonly<Record<string, Drawing>> = {
  // Without round corners, because app stores and older phones round them.
  icon: png(BOX, 1024, iconBackground(BOX), iconDie(BOX, BOX * 0.74)),
  background: png(BOX, 432, iconBackground(BOX)),
  foreground: png(BOX, 432, iconDie(BOX, 52)),
  monochrome: png(BOX, 432, placed(cutDie, 64, BOX / 2, BOX / 2, 49)),
  notification: png(24, 96, placed(cutDie, 64, 12, 12, 24)),
  splash: png(64, 512, restingDie()),
};
