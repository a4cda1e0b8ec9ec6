import { group, keys, line, path } from '../lottie';
import {
  band,
  carrier,
  fairplayDocument,
  glow,
  glowMatte,
  glowPlace,
  purpleWord,
  SHIELD,
  scanLine,
  scanLineShape,
  shieldBody,
  shieldPlace,
  whiteWord,
  wordPlace,
} from './fairplayShield';

/** A line moves down and up over a shield. Played in a loop while the game's moves are checked. */
export const fairplayScan = () =>
  fairplayDocument([
    glowMatte(1, 4, 19.871, 42.58),
    { ...wordPlace, name: 'f', index: 2, parent: 3, matte: 'shown', shapes: purpleWord },
    { ...carrier, index: 3 },
    {
      ...scanLine,
      index: 4,
      at: keys(
        [0, [216, 60.446], [0.167, 0, 0.2, 1]],
        [21.29, [216, 448.726], [0.463, 0, 0.309, 0.827]],
        [37.613, [216.481, 73.26], [0.286, Math.LN2, 0.616, 1]],
        [43, [216, 60.446]],
      ),
      shapes: [group(scanLineShape)],
    },
    {
      ...glowPlace,
      name: 'r',
      index: 5,
      parent: 4,
      at: [-3.019, -123.122],
      opacity: 63,
      shapes: glow(
        keys(
          [0, [1.015, 19.166], [0.167, 0, 0.2, 1]],
          [19.871, [1.015, -7.16], [0.4, 0, 0.2, 1]],
          [42.58, [1.015, 19.166]],
        ),
      ),
    },
    { ...wordPlace, name: 'f', index: 6, parent: 3, shapes: whiteWord },
    {
      name: 'r',
      index: 7,
      start: 1,
      scale: 542,
      at: keys(
        [0, [221, -91.554], [0.483, 0, 0.699, 1]],
        [22, [221, 498.726], [0.69, 0, 0.833, 1]],
        [41.871, [221, -81.554]],
      ),
      matte: 'source',
      shapes: band(),
    },
    {
      ...shieldPlace,
      name: 's',
      index: 8,
      parent: 3,
      scale: 124,
      opacity: 28,
      matte: 'shown',
      shapes: [group([path(SHIELD), line('#C0ACDE', 2)])],
    },
    {
      name: 'r',
      index: 9,
      from: 1,
      start: 4,
      scale: [542, 699],
      at: keys(
        [3, [221, -91.554], [0.483, 0, 0.699, 1]],
        [23.129, [221, 458.726], [0.69, 0, 0.833, 1]],
        [42, [221, -81.554]],
      ),
      matte: 'source',
      shapes: band(),
    },
    {
      ...shieldPlace,
      name: 's',
      index: 10,
      parent: 3,
      scale: 96.7,
      matte: 'shown',
      shapes: [group([path(SHIELD), line('#FFFFFF', 2)])],
    },
    { ...shieldPlace, name: 's', index: 12, parent: 3, shapes: shieldBody() },
  ]);
