/*
 * Renders a phone and a coin to pictures first, then composes them with two twinkles. One coin
 * picture serves four layers that differ only in column, start and size.
 */
import { easeInOut, keys, linear } from '../lottie';
import { documentOf, type Layer } from '../lottieDocument';
import { phoneWithUpdate } from '../phoneWithUpdate';
import { rupeeCoin } from '../treasure';
import { imageLayer, renderImage, twinkle } from './parts';

const FRAMES = 120;

/** A phone and rising coins, to make players install the paid app. */
export async function paidApp() {
  const phone = await renderImage('phone', phoneWithUpdate(), 193, 193, 2);
  const coin = await renderImage('coin', rupeeCoin(), 64, 64, 2);
  // A coin needs 70 frames from its start, so the latest start, 46, ends at 116 and still fits
  // into FRAMES. It fades in over 12 frames and out over the last 18, which hides the jump back
  // when the animation repeats.
  const rising = (x: number, start: number, scale: number): Layer =>
    imageLayer(coin, {
      name: 'coin',
      at: keys([start, [x, 190], easeInOut], [start + 70, [x, 40]]),
      opacity: keys(
        [start, 0, linear],
        [start + 12, 100, linear],
        [start + 52, 100, linear],
        [start + 70, 0],
      ),
      scale,
    });
  return documentOf({
    name: 'paid app',
    width: 360,
    height: 220,
    frames: FRAMES,
    pictures: [phone, coin],
    layers: [
      twinkle([84, 60], 34, 10, 60),
      twinkle([282, 84], 30, 50, 104),
      rising(72, 0, 34),
      rising(296, 22, 40),
      rising(108, 46, 26),
      rising(258, 40, 24),
      imageLayer(phone, {
        name: 'phone',
        at: keys([0, [180, 112], easeInOut], [60, [180, 106], easeInOut], [FRAMES, [180, 112]]),
        scale: 50,
      }),
    ],
  });
}
