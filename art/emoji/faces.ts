import { documentOf } from '../lottieDocument';
import { angry, cry, evil, ouch } from './crossFaces';
import type { Face } from './face';
import { cheeky, cool, happy, laugh } from './merryFaces';
import { moving } from './moving';
import { anxious, relief, shocked, sleepy } from './quietFaces';

/** Space around the drawing, which is 96 × 96, for hops and flying tears. */
const MARGIN = 14;
const SIZE = 96 + 2 * MARGIN;

const FACES: Readonly<Record<string, Face>> = {
  sm_happy: happy,
  sm_laugh: laugh,
  sm_cool: cool,
  sm_cheeky: cheeky,
  sm_relief: relief,
  sm_evil: evil,
  sm_angry: angry,
  sm_cry: cry,
  sm_ouch: ouch,
  sm_shocked: shocked,
  sm_anxious: anxious,
  sm_sleepy: sleepy,
};

/** Animations of 1.2 to 1.5 seconds. The main gesture ends within the first second. */
export const faces = Object.entries(FACES).map(([name, { frames, head, shapes }]) => ({
  name,
  document: documentOf({
    name,
    width: SIZE,
    height: SIZE,
    frames,
    layers: [{ name: 'face', at: [MARGIN, MARGIN], shapes: [moving(shapes, head)] }],
  }),
}));
