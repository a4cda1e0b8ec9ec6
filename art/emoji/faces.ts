import { documentOf } from '../lottieDocument';
import { angry, cry, evil, ouch } from './crossFaces';
import type { Face } from './face';
import { cheeky, cool, happy, laugh } from './merryFaces';
import { moving } from './moving';
import { anxious, relief, shocked, sleepy } from './quietFaces';

/** Room round the drawing's box of 96, to hop and to throw drops in. */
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

/** Each plays for 1.2 to 1.5 seconds; its main gesture is over by the first. */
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
