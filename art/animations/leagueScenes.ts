/*
 * Renders pawns, cup and shield to images first, then builds documents whose layers refer to these
 * pictures by id, so ids must differ within one document. In `rejoin` the steps rise in frames 0
 * to 40, the pawn lands at 42, the dotted way opens from 58 to 90, and the arrow head and stars
 * follow. In `identity` the shield, cup, pawns and sparks appear in overlapping turns before
 * slowly turning rays. Both hold constants that depend on each other, such as image sizes and
 * layer scales.
 */
import { leagueShield, starCup } from '../crest';
import {
  easeInOut,
  easeOut,
  ellipse,
  fill,
  gradient,
  group,
  keys,
  line,
  linear,
  path,
  trimPath,
} from '../lottie';
import { documentOf, type Layer } from '../lottieDocument';
import { violet } from '../palette';
import { pawn } from '../pieces';
import { group as moved } from '../svg';
import { imageLayer, popping, renderSoftImage, spark, twinkle } from './parts';

/** Frames per second of both animations. */
const RATE = 29.867;
const VERSION = '5.9.0';

/**
 * `top` is the y of a step's upper edge once it has risen. Each step is 56 higher than the one to
 * its left.
 */
const STEPS = [
  { top: 408, face: '#C8B4EE', lip: '#A98CDD' },
  { top: 352, face: '#B294E6', lip: '#9067CC' },
  { top: 296, face: '#9B70E0', lip: '#7A4BC0' },
  { top: 240, face: '#7F4AD0', lip: '#5C2DA6' },
  { top: 184, face: violet, lip: '#4A1C86' },
] as const;
/**
 * The y on which the steps stand. A step's height is `FLOOR - top`, so 496 - 408 = 88 for the
 * lowest.
 */
const FLOOR = 496;
/**
 * Steps 200 wide at a distance of 216 leave gaps of 16. The last one ends at 104 + 4 × 216 + 200 =
 * 1168, which leaves 104 on the right as on the left.
 */
const STEP_SIZE = { width: 200, distance: 216, left: 104, lip: 20 };

/** A step with round upper corners. Its lower edge is at y = 0. */
function step(height: number, { face, lip }: { face: string; lip: string }): object[] {
  const { width } = STEP_SIZE;
  // The lower corners curve 18 further down than `foot`, so `body(-18)` ends at y = 0 and
  // `body(-38)` at y = -20. `height` must be at least 62, or the upper and lower curves of the
  // face would overlap.
  const body = (foot: number) =>
    `M0 ${foot}V${-height + 24}Q0 ${-height} 24 ${-height}H${width - 24}Q${width} ${-height} ${width} ${-height + 24}V${foot}Q${width} ${foot + 18} ${width - 18} ${foot + 18}H18Q0 ${foot + 18} 0 ${foot}z`;
  // The face comes first and covers the lip, except for the lowest 20 units.
  return [
    group([path(body(-STEP_SIZE.lip - 18)), fill(face)]),
    group([path(body(-18)), fill(lip)]),
  ];
}

/** A pawn on low steps, and a dotted path up to a cup. The last frame stays visible. */
export async function rejoin() {
  // The layer scales below depend on these pixel widths: 1040 at 18.2 % shows the pawn about 189
  // wide, and 480 at 34 % the cup about 163. Change them together.
  const hero = await renderSoftImage('image_0', pawn('green'), 48, 48, 1040);
  const prize = await renderSoftImage('image_1', starCup(), 48, 48, 480);
  const steps = STEPS.map(({ top, ...colors }, index): Layer => {
    // Steps start 5 frames apart and take 20 each, so the last arrives at frame 40. The second, on
    // which the pawn lands at 42, is in place at 25.
    const from = index * 5;
    return {
      name: `stair ${index + 1}`,
      at: keys(
        [from, [STEP_SIZE.left + index * STEP_SIZE.distance, FLOOR + 330], easeOut],
        [from + 20, [STEP_SIZE.left + index * STEP_SIZE.distance, FLOOR]],
      ),
      shapes: step(FLOOR - top, colors),
    };
  });
  // Centre line of the mask. It is drawn 30 wide and must cover the dots of `DOTS`, which are 16
  // wide, so a change to either needs the other.
  const way = 'M512 206C560 60 760 0 950 58';
  return documentOf({
    version: VERSION,
    name: 'r',
    width: 1272,
    height: 520,
    frames: 154,
    rate: RATE,
    pictures: [hero, prize],
    layers: [
      twinkle([1150, 40], 44, 96, 150, '#F8D149'),
      twinkle([986, 140], 32, 108, 154, '#F8D149'),
      {
        name: 'arrow head',
        at: [972, 62],
        turn: 12,
        scale: popping(88),
        shapes: [group([path('M-46 -40L0 0L-46 40'), line(violet, 12)])],
      },
      // Mask for the dots: they become visible one after the other.
      {
        name: 'way',
        matte: 'source',
        shapes: [
          group([path(way), trimPath(0, keys([58, 0, easeInOut], [90, 100])), line(violet, 30)]),
        ],
      },
      { name: 'dots', matte: 'shown', shapes: dotsAlong(DOTS) },
      imageLayer(prize, { name: 'cup', at: [1068, 94], scale: popping(34, 34) }),
      imageLayer(hero, {
        name: 'pawn',
        at: keys(
          [24, [420, -140], [0.6, 0, 0.9, 0.6]],
          [42, [420, 262], easeOut],
          [49, [420, 226], easeInOut],
          [56, [420, 262]],
        ),
        scale: 18.2,
      }),
      ...steps,
      {
        name: 'ground',
        at: [636, FLOOR],
        scale: keys([0, [60, 100], easeOut], [24, [100, 100]]),
        shapes: [group([ellipse(0, 0, 1136, 38), fill('#E4DAF3')])],
      },
    ],
  });
}

/**
 * Starts where the way starts and stops short of its end at x = 950, which leaves room for the
 * arrow head. `rejoin` may use this constant above its declaration, because it reads it only when
 * called.
 */
const DOTS = [
  [512, 206],
  [530, 166],
  [560, 130],
  [598, 100],
  [644, 76],
  [694, 58],
  [748, 47],
  [804, 42],
  [860, 44],
  [912, 50],
] as const;

const dotsAlong = (dots: readonly (readonly [number, number])[]): object[] =>
  dots.map(([x, y]) => group([ellipse(x, y, 16), fill(violet)]));

/** Light beams around (0, 0) that fade outwards. */
const rays = (): object[] => {
  const beams = Array.from({ length: 16 }, (_, index) => {
    // 16 beams at 22.5 degrees fill the circle. Each is 11 degrees wide, so the second runs from
    // 22.5 to 33.5 and a gap of 11.5 follows.
    const [from = 0, to = 0] = [0, 11].map((angle) => ((index * 22.5 + angle) * Math.PI) / 180);
    const end = (angle: number) => `${160 * Math.cos(angle)} ${160 * Math.sin(angle)}`;
    return path(`M0 0L${end(from)}L${end(to)}z`);
  });
  // The gradient ends at radius 160 with opacity 0, exactly where the beams end, so their straight
  // outer edges don't show.
  const light = gradient(
    'radial',
    [0, 0],
    [160, 0],
    [
      [0, '#8A5BD1', 0.85],
      [0.6, '#5A2E9E', 0.5],
      [1, '#2D0E50', 0],
    ],
  );
  return [group([...beams, light])];
};

/**
 * The pawns share one embedded image. `corner` is the position of a pawn in it, and `place` the
 * pawn's final position in the animation.
 */
const TEAM = [
  { color: 'green', corner: [0, 0], place: [133, 238] },
  { color: 'blue', corner: [50, 0], place: [186, 238] },
  { color: 'yellow', corner: [0, 48], place: [80, 224] },
  { color: 'red', corner: [50, 48], place: [240, 224] },
] as const;
/** Pixels per unit of the shared image. */
const PIXELS = 10;

/**
 * Position and size. The star is 24 units wide, so a size of 26 becomes a scale of 108.3. The last
 * spark starts at frame 54 and settles at 72, before the end at 81.
 */
const SPARKS = [
  [54, 92, 26],
  [270, 70, 32],
  [286, 150, 18],
  [34, 160, 16],
] as const;

/** Introduces the leagues: a shield with a cup, and four pawns that jump up in front of it. */
export async function identity() {
  const body = moved('translate(7 2)', leagueShield());
  const shield = await renderSoftImage('image_0', body, 110, 110, 1080);
  const cup = await renderSoftImage('image_1', starCup(), 48, 48, 1080);
  const pawns = TEAM.map(({ color, corner: [x, y] }) =>
    moved(`translate(${x + 1} ${y})`, pawn(color)),
  );
  // 1003 pixels for 100.3 units are exactly 10 per unit. This must equal `PIXELS`, or the cut-outs
  // below would miss the pawns.
  const team = await renderSoftImage('image_2', pawns.join(''), 100.3, 96.3, 1003);
  const jumps = TEAM.map(({ color, corner, place: [x, y] }): Layer => {
    // Cuts one pawn out of the shared image. For red, the corner [50, 48] becomes [500, 480], and
    // the anchor is the middle of that 500 × 480 field.
    const [left, top] = [corner[0] * PIXELS, corner[1] * PIXELS];
    // Pawns start from left to right: x = 80 at frame 18, 133 at 23, 186 at 29 and 240 at 34.
    const from = Math.round(10 + x / 10);
    // At 19 % a pawn's field is about 91 high, so at y = 380 it is wholly below the 320-high
    // picture. It rises 16 above its place, then drops into it.
    return {
      name: color,
      picture: team.id,
      inside: `M${left} ${top}h500v480h-500z`,
      anchor: [left + 250, top + 240],
      at: keys([from, [x, 380], easeOut], [from + 14, [x, y - 16], easeInOut], [from + 20, [x, y]]),
      scale: 19,
    };
  });
  // The rays turn by 22.5 degrees, exactly one beam spacing, so at the end they look as at the
  // start.
  return documentOf({
    version: VERSION,
    name: 'L',
    width: 320,
    height: 320,
    frames: 81,
    rate: RATE,
    pictures: [shield, cup, team],
    layers: [
      ...SPARKS.map(
        ([x, y, size], index): Layer => ({
          name: 'spark',
          at: [x, y],
          scale: popping(36 + index * 6, (size / 24) * 100),
          shapes: [spark('#FFF0B8')],
        }),
      ),
      ...jumps,
      imageLayer(cup, { name: 'cup', at: [160, 112], scale: popping(10, 11) }),
      imageLayer(shield, { name: 'shield', at: [160, 134], scale: popping(0, 22) }),
      {
        name: 'rays',
        at: [160, 150],
        turn: keys([0, 0, linear], [81, 22.5]),
        opacity: keys([0, 0, linear], [16, 100]),
        shapes: rays(),
      },
    ],
  });
}
