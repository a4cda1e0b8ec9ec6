/*
 * Passes layer lists straight to `documentOf` to build two animations without embedded images. In
 * the loader, `trimPath(0, 25)` keeps a quarter of a circle, which turns evenly from 0 to 360
 * degrees over all 72 frames, so a repeat starts at the same angle. In the success mark the disc
 * grows in frames 0 to 18, the tick is drawn in frames 14 to 34, and nothing moves after that.
 */
import { easeOut, ellipse, fill, group, keys, line, linear, path, trimPath } from '../lottie';
import { documentOf } from '../lottieDocument';
import { SHIELD } from '../marks';
import { popping } from './parts';

/**
 * Right half of the 24-unit shield, closed along x = 12. Its group comes before that of `SHIELD`,
 * which puts it in front.
 */
const SHADE = 'M12 2.5c2.6 1.900 5.200 2.800 8 3v6c0 4.900-3.200 8.300-8 10z';

/** Loader of the KYC SDK: a light runs around a shield. */
export const identityLoader = () =>
  documentOf({
    name: 'identity check',
    width: 72,
    height: 72,
    frames: 72,
    layers: [
      {
        name: 'light',
        at: [36, 36],
        turn: keys([0, 0, linear], [72, 360]),
        shapes: [group([ellipse(0, 0, 64), trimPath(0, 25), line('#E3D3FF', 5)])],
      },
      { name: 'ring', at: [36, 36], shapes: [group([ellipse(0, 0, 64), line('#48306C', 5)])] },
      {
        name: 'shield',
        at: [36, 36],
        anchor: [12, 12],
        scale: 117,
        shapes: [group([path(SHADE), fill('#6D3FBC')]), group([path(SHIELD), fill('#8B5BD6')])],
      },
    ],
  });

/** A check mark that appears and then stays, for messages about success. */
export const identitySuccess = () =>
  documentOf({
    name: 'verified',
    width: 64,
    height: 64,
    frames: 300,
    layers: [
      {
        name: 'tick',
        at: [32, 32],
        shapes: [
          group([
            path('M-13 1.5L-4 10.5L13.5 -8.5'),
            trimPath(0, keys([14, 0, easeOut], [34, 100])),
            line('#FFFFFF', 6),
          ]),
        ],
      },
      {
        name: 'disc',
        at: [32, 32],
        scale: popping(0),
        shapes: [group([ellipse(0, 0, 58), fill('#00AA2F')])],
      },
    ],
  });
