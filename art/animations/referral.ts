/*
 * Builds two small looping animations as finished documents. The loader staggers one bounce by
 * start frame, so three equal dots read as a wave. The shake pairs two layers as matte source and
 * cut-out, so the phone layer must stay directly before the bubble it is cut from.
 */
import { easeInOut, ellipse, fill, group, keys, path } from '../lottie';
import { documentOf, type Layer } from '../lottieDocument';

/**
 * Each jump lasts 10 frames. With starts of 0, 5 and 10 the last one lands at frame 20, the final
 * frame of 21.
 */
const dot = (name: string, x: number, start: number): Layer => ({
  name,
  at: keys([start, [x, 100], easeInOut], [start + 5, [x, 50], easeInOut], [start + 10, [x, 100]]),
  opacity: keys([start, 70, easeInOut], [start + 5, 100, easeInOut], [start + 10, 70]),
  shapes: [group([ellipse(0, 0, 57.641), fill('#FFFFFF')])],
});

/** Three dots that jump one after the other, below the icon of the current referral task. */
export const timelineLoader = () =>
  documentOf({
    version: '5.5.3',
    name: 'load 2',
    width: 300,
    height: 200,
    frames: 21,
    rate: 25,
    layers: [dot('right', 242, 10), dot('middle', 152, 5), dot('left', 64, 0)],
  });

const PHONE =
  'M5 4h4l2 5l-2.5 1.5a11 11 0 0 0 5 5l1.500 -2.500l5 2v4a2 2 0 0 1 -2 2a16 16 0 0 1 -15 -15a2 2 0 0 1 2 -2z';
/**
 * The lowest point, 23.2, lands at about 48.3 under the layer's scale of 208, inside the 50-pixel
 * canvas.
 */
const BUBBLE = 'M1 23.2l1.700 -5.600a11 11 0 1 1 4.200 4.100z';

/** A ringing phone in a speech bubble. */
export const whatsappShake = () =>
  documentOf({
    version: '5.6.5',
    name: 'whatsapp-shake',
    width: 50,
    height: 50,
    frames: 28,
    rate: 24,
    layers: [
      {
        name: 'phone',
        matte: 'source',
        anchor: [12, 12],
        at: keys([7, [25, 25]], [10, [27.2, 25]], [14, [24, 25]], [18, [27.2, 25]], [21, [25, 25]]),
        turn: keys([7, 0], [10, 5], [14, -5], [18, 5], [21, 0]),
        scale: keys([3, 100], [7, 110], [21, 110], [25, 100]),
        shapes: [
          group([path(PHONE), fill('#000000')], { at: [12, 12], anchor: [12, 12], scale: 115 }),
        ],
      },
      {
        name: 'bubble',
        matte: 'cutOut',
        scale: 208,
        shapes: [group([path(BUBBLE), fill('#03B826')])],
      },
    ],
  });
