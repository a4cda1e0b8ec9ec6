import { iconDie, iconGround } from '../logo';
import { fourMarks } from '../marks';
import { restingDie } from '../pieces';
import { type Drawing, drawing, placed, rect, without } from '../svg';

/** Units of an adaptive icon; launchers may show no more of it than a circle of 66 in the middle. */
const BOX = 108;

/** The die as a stencil, for where the system chooses the colour. */
const cutDie = without(fourMarks(32, 32, 13, 24, '#000000'), 64, rect(3, 3, 58, 58, 15, '#FFFFFF'));

const png = (size: number, pixels: number, ...content: string[]): Drawing => ({
  ...drawing(size, size, ...content),
  scale: pixels / size,
  png: true,
});

/** What a phone shows of the app outside it. */
export const launcherPictures: Readonly<Record<string, Drawing>> = {
  // Shops and older phones cut its corners themselves.
  icon: png(BOX, 1024, iconGround(BOX), iconDie(BOX, BOX * 0.74)),
  background: png(BOX, 432, iconGround(BOX)),
  foreground: png(BOX, 432, iconDie(BOX, 52)),
  monochrome: png(BOX, 432, placed(cutDie, 64, BOX / 2, BOX / 2, 49)),
  notification: png(24, 96, placed(cutDie, 64, 12, 12, 24)),
  splash: png(64, 512, restingDie()),
};
