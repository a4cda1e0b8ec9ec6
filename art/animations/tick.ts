import { ellipse, fill, group, keys, line, path, trimPath } from '../lottie';
import { documentOf } from '../lottieDocument';

/** A disc grows, and a check mark is drawn on it. */
export const tickAnimation = () =>
  documentOf({
    version: '5.5.10',
    name: 'Comp 1',
    width: 100,
    height: 110,
    rate: 29.9700012207031,
    frames: 137.000005580124,
    layers: [
      {
        name: 'Shape Layer 4',
        from: 18,
        to: 396,
        start: 18,
        at: [49.33, 60.91],
        scale: [32.14, 31.66],
        shapes: [
          group(
            [
              path(
                'M-46.074 -6.315C-32.988 .957 -6.815 15.5 -6.815 15.5C-6.815 15.5 27.457 -38.871 44.593 -66.056',
              ),
              trimPath(keys([18, 0, [0.471, 0.002, 0.148, 1]], [38, 100]), 0),
              line('#FFFFFF', 25),
            ],
            { at: [-4, 7], turn: 9.672 },
          ),
        ],
      },
      {
        name: 'Shape Layer 3',
        from: 7,
        to: 385,
        start: 7,
        at: [50, 54.84],
        scale: keys([7, [0, 0], [0.48, 0, 0.471, 1]], [25, [26.05, 25.66]]),
        shapes: [group([ellipse(0, 0, 238), fill('#009E2B')])],
      },
    ],
  });
