import { box, easeInOut, easeOut, ellipse, fill, group, keys, line, linear, path } from '../lottie';
import { documentOf, type Layer } from '../lottieDocument';
import { crown } from '../treasure';
import { imageLayer, renderImage, twinkle } from './parts';

export async function endGameCrown() {
  const picture = await renderImage('crown', crown(), 100, 86, 2.6);
  return documentOf({
    name: 'crown',
    width: 260,
    height: 260,
    frames: 120,
    pictures: [picture],
    layers: [
      imageLayer(picture, {
        name: 'crown',
        at: keys([0, [130, 138], easeInOut], [60, [130, 128], easeInOut], [120, [130, 138]]),
        turn: keys([0, -2.5, easeInOut], [60, 2.5, easeInOut], [120, -2.5]),
        scale: 76,
      }),
    ],
  });
}

/** Stars that twinkle around the crown of `endGameCrown`. */
export const endGameStars = () =>
  documentOf({
    name: 'stars',
    width: 300,
    height: 300,
    frames: 132,
    layers: [
      twinkle([36, 156], 44, 0, 70),
      twinkle([264, 156], 44, 30, 100),
      twinkle([66, 100], 30, 46, 112),
      twinkle([234, 98], 30, 14, 80),
      twinkle([20, 108], 20, 66, 130),
      twinkle([280, 112], 20, 60, 126),
    ],
  });

const COLORS = ['#2BC32F', '#FFB531', '#278EF4', '#EB0703', '#C1A4EC', '#F8D149'] as const;
const STREAMER = 'M-9 6C-9 0 -3 -1 0 1S8 4 9 -6';

/** Returns a pseudo-random number between 0 and 1, the same at each run. */
const chance = (index: number, salt: number) => {
  const value = Math.sin((index + 1) * 12.9898 + salt * 78.233) * 43_758.5453;
  return value - Math.floor(value);
};

const piece = (index: number): object => {
  const color = COLORS[index % COLORS.length] ?? COLORS[0];
  if (index % 4 === 1) {
    return group([ellipse(0, 0, 8), fill(color)]);
  }
  if (index % 4 === 3) {
    return group([path(STREAMER), line(color, 4)]);
  }
  return group([box(-5, -7, 10, 14, 2), fill(color)]);
};

/**
 * Final position of a confetti particle, left or right of the ribbon, as shares of the width and
 * height.
 */
const placeOf = (index: number): [number, number] => {
  // With these factors the particles are spread evenly.
  const across = (index * 0.7549) % 1;
  const down = (index * 0.5698) % 1;
  return [across < 0.5 ? 0.02 + 0.56 * across : 0.42 + 0.56 * across, 0.04 + 0.46 * down];
};

const PIECES = 38;
const tenth = (value: number) => Math.round(value * 10) / 10;

/** Confetti that is thrown up from the centre and falls out of the screen. */
export const fallingPaper = () => {
  const [width, height, frames, count] = [360, 640, 150, 16];
  const pieces = Array.from({ length: count }, (_, index): Layer => {
    const x = tenth(width * (0.03 + 0.94 * ((index * 0.618) % 1)));
    const y = tenth(height * (0.06 + 0.86 * chance(index, 1)));
    const start = Math.round(8 * chance(index, 2));
    const tilt = tenth(360 * chance(index, 3) - 180);
    return {
      name: 'piece',
      from: start,
      at: keys(
        [start, [width / 2, height * 0.6], easeOut],
        [start + 26, [tenth(width / 2 + (x - width / 2) * 0.72), tenth(y * 0.3 - 64)], easeInOut],
        [70, [x, y], linear],
        [frames, [x, tenth(y + height * 0.8)]],
      ),
      turn: keys([start, tenth(tilt - 300), easeOut], [70, tilt]),
      opacity: keys([start, 0, linear], [start + 5, 100, linear], [100, 100, linear], [frames, 0]),
      shapes: [piece(index + Math.floor(index / 5))],
    };
  });
  return documentOf({ name: 'falling paper', width, height, frames, layers: pieces });
};

/** Confetti that is thrown up from the centre, spreads over the whole width and stays. */
export const confetti = () => {
  const [width, height, frames] = [360, 200, 90];
  const pieces = Array.from({ length: PIECES }, (_, index): Layer => {
    const [across, down] = placeOf(index);
    const [x, y] = [tenth(width * across), tenth(height * down)];
    const start = Math.round(8 * chance(index, 2));
    const top = [tenth(width / 2 + (x - width / 2) * 0.72), tenth(14 + y * 0.3)];
    const tilt = tenth(360 * chance(index, 3) - 180);
    return {
      name: 'piece',
      from: start,
      at: keys(
        [start, [width / 2, height * 0.6], easeOut],
        [start + 26, top, easeInOut],
        [frames, [x, y], linear],
      ),
      turn: keys([start, tenth(tilt - 300), easeOut], [frames, tilt]),
      scale: 66,
      opacity: keys([start, 0, linear], [start + 5, 100]),
      // Shifts the order of shapes. Otherwise equal shapes would end up beside each other.
      shapes: [piece(index + Math.floor(index / 5))],
    };
  });
  return documentOf({ name: 'confetti', width, height, frames, layers: pieces });
};

/** Three stars that appear and disappear one after the other. */
export const threeStars = () =>
  documentOf({
    name: 'Stars',
    version: '5.7.3',
    width: 600,
    height: 600,
    frames: 91,
    layers: [
      twinkle([110, 130], 90, 0, 40),
      twinkle([490, 210], 110, 22, 64),
      twinkle([190, 450], 80, 46, 90),
    ],
  });
