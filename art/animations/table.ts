/*
 * Builds the effects that play on the game table: a tap hint, a rolling die, a captured pawn and a
 * pawn at home. Small local builders take a start frame and return a layer whose keys are all
 * counted from it, so a staggered copy needs only another start. The die must wait for its
 * rendered pictures; the others consist of shapes alone.
 */
import {
  easeIn,
  easeInOut,
  easeOut,
  easeWithOvershoot,
  ellipse,
  fill,
  group,
  keys,
  line,
  linear,
  path,
} from '../lottie';
import { documentOf, type Layer } from '../lottieDocument';
import { die } from '../pieces';
import { imageLayer, renderImage, twinkle } from './parts';

/** Rings that spread from the die when the player should tap it. */
export const diceRipple = () => {
  // Opacity is 0 at both ends, so a ring neither pops in nor vanishes abruptly. The second ring
  // starts at 30 and ends at 90, exactly the length of the document.
  const ring = (start: number): Layer => ({
    name: 'ring',
    from: start,
    to: start + 60,
    at: [66, 66],
    scale: keys([start, 52, easeOut], [start + 60, 100]),
    opacity: keys([start, 0, linear], [start + 8, 85, easeIn], [start + 60, 0]),
    shapes: [group([ellipse(0, 0, 126), line('#2BE08A', 5)])],
  });
  return documentOf({
    name: 'ripple',
    width: 132,
    height: 132,
    frames: 90,
    layers: [ring(0), ring(30)],
  });
};

/** A rolling die: its faces follow one another, and each tilts from one side to the other. */
export async function diceRollLottie() {
  // Frames per face; four faces give a roll of 24 frames.
  const FACE = 6;
  const order = [5, 2, 6, 3] as const;
  // Promise.all keeps the order of `order`, so the index of a picture is also its turn in the
  // roll.
  const faces = await Promise.all(
    order.map((face) => renderImage(`die${face}`, die(face), 64, 64, 2)),
  );
  return documentOf({
    name: 'roll',
    width: 128,
    height: 128,
    frames: order.length * FACE,
    pictures: faces,
    layers: faces.map((face, index) => {
      const from = index * FACE;
      const to = from + FACE;
      // Alternating sides let each face start where the previous one stopped: face 0 ends at x 69
      // with a turn of 38, and face 1 begins there. The last face ends at x 59 and -38, where face
      // 0 starts, so the loop closes. This needs an even number of faces.
      const side = index % 2 ? -1 : 1;
      return imageLayer(face, {
        name: 'die',
        from,
        to,
        at: keys(
          [from, [64 - 5 * side, 70], easeInOut],
          [from + 3, [64, 58], easeInOut],
          [to, [64 + 5 * side, 70]],
        ),
        scale: keys([from, 80, easeInOut], [from + 3, 94, easeInOut], [to, 80]),
        turn: keys([from, -38 * side, linear], [to, 38 * side]),
      });
    }),
  });
}

const SPIKES = 14;

/** SVG path of the burst: a star with many points. */
function burst(outer: number, inner: number): string {
  const points = Array.from({ length: SPIKES * 2 }, (_, index) => {
    // Subtracting a quarter turn puts the first point at the top. For burst(80, 60) the path
    // begins at 0.00 -80.00 and goes on to 13.35 -58.50. The points run clockwise on screen and
    // HOLE runs the other way, which is what leaves a gap under the non-zero fill rule.
    const angle = (index * Math.PI) / SPIKES - Math.PI / 2;
    const reach = index % 2 ? inner : outer;
    return `${(reach * Math.cos(angle)).toFixed(2)} ${(reach * Math.sin(angle)).toFixed(2)}`;
  });
  return `M${points.join('L')}z`;
}

/** Cut out of the burst, so that the captured pawn stays visible. */
const HOLE = 'M0 -40A34 40 0 0 0 0 40A34 40 0 0 0 0 -40z';

export const pawnKill = () => {
  const shards = Array.from({ length: 8 }, (_, index): Layer => {
    // Eight shards stand 45 degrees apart, turned by 20 so that none flies exactly sideways, up or
    // down.
    const angle = ((index * 45 + 20) * Math.PI) / 180;
    const reach = (distance: number): [number, number] => [
      85 + distance * Math.cos(angle),
      85 + distance * Math.sin(angle),
    ];
    return {
      name: 'shard',
      from: 6,
      to: 32,
      at: keys([6, reach(38), easeOut], [32, reach(80)]),
      scale: keys([6, 100, easeIn], [32, 0]),
      shapes: [group([ellipse(0, 0, 8), fill(index % 2 ? '#EB0703' : '#FFF9EE')])],
    };
  });
  return documentOf({
    name: 'kill',
    width: 170,
    height: 170,
    frames: 42,
    layers: [
      ...shards,
      {
        name: 'burst',
        at: [85, 85],
        scale: keys([0, 30, easeWithOvershoot], [14, 100, easeInOut], [28, 96, easeOut], [42, 116]),
        opacity: keys([0, 100, linear], [28, 100, linear], [42, 0]),
        turn: keys([0, -16, easeOut], [42, 8]),
        shapes: [group([path(burst(80, 60)), path(HOLE), fill('#FFFFFF'), line('#B0000F', 4)])],
      },
    ],
  });
};

/** Rings on the floor and rising stars, for a pawn that has reached home. */
export const pawnHome = () => {
  const floor = 170;
  const ring = (start: number, color: string): Layer => ({
    name: 'ring',
    from: start,
    to: start + 34,
    at: [48, floor],
    scale: keys([start, 30, easeOut], [start + 34, 100]),
    opacity: keys([start, 100, easeIn], [start + 34, 0]),
    shapes: [group([ellipse(0, 0, 84, 34), line(color, 5)])],
  });
  // `at` must come after the spread, because it replaces the fixed position from `twinkle`. Stars
  // start at half their distance from the middle and fan out: for x 30 and reach 92 the path goes
  // from [39, 154] to [30, 78].
  const rising = (x: number, from: number, reach: number, size: number): Layer => ({
    ...twinkle([x, floor], size, from, from + 44),
    at: keys([from, [48 + (x - 48) * 0.5, floor - 16], easeOut], [from + 44, [x, floor - reach]]),
  });
  return documentOf({
    name: 'home',
    width: 96,
    height: 240,
    frames: 74,
    layers: [
      rising(30, 4, 92, 24),
      rising(66, 10, 116, 30),
      rising(46, 18, 146, 20),
      rising(20, 24, 66, 16),
      rising(76, 28, 74, 18),
      ring(0, '#F8D149'),
      ring(14, '#FFF9EE'),
      ring(28, '#F8D149'),
    ],
  });
};
