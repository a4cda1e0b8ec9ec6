/*
 * Builds the medals for the first three ranks around one embedded image, a soft streak of light
 * from `streak`. `shieldMedal` nests it: `comp_1` places the image, `comp_0` repeats that scene
 * several times, and the main layer moves the result across a shield that masks it. `crownMedal`
 * moves the image itself over a masked disc, and adds a crown and leaves. Both must await the
 * image before they build the document, and both take their length from `TIMING`.
 */
import {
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
import { documentOf, type Layer, type Picture } from '../lottieDocument';
import { gold } from '../palette';
import { ellipse as oval, radial } from '../svg';
import { imageLayer, renderSoftImage } from './parts';

/** Timing of all three medals: 120 frames, or 4 seconds. The last frame stays visible. */
const TIMING = { version: '5.9.0', rate: 29.8670043945312, frames: 120.000017656402 };
/**
 * Size of the nested light scenes and also of the whole gold medal.
 */
const BOX = { width: 521, height: 529 };
const WHITE = '#FFFFFF';

/** A tall streak of light. It fades out before the edges of its image, so none is visible. */
function streak(height: number): Promise<Picture> {
  const light = radial([
    [0, WHITE, 0.62],
    [0.45, WHITE, 0.4],
    [1, WHITE, 0],
  ]);
  // The definition must be part of the body, because the oval's fill refers to it. The oval covers
  // 27.5 to 187.5 of the 215 units across, and 6 % to 78 % of the height.
  const body = light.definition + oval(107.5, height * 0.42, 80, height * 0.36, light.fill);
  return renderSoftImage('image_0', body, 215, height, 215, 'png');
}

/**
 * Drawn around (0, 0), about 71 wide and 54 high. With the carrier's scale of 400 it becomes about
 * 284 × 216.
 */
const SHIELD = [
  'M0 -27C5 -23.500 9 -22 13 -20.800C16.500 -19.700 20 -18.900 23 -18.300C26 -17.600 28 -16.400 30 -16.200H34',
  'C35.200 -11 35.900 -6 35.500 -1.760C35.200 5 33.600 11 32 15.500C31 19.500 29.500 23 28.700 27',
  'C24 25.500 20 24.900 14 24.660H-14C-20 24.900 -24 25.500 -28.700 27',
  'C-29.500 23 -31 19.500 -32 15.500C-33.600 11 -35.200 5 -35.500 -1.760C-35.900 -6 -35.200 -11 -34 -16.200',
  'H-30C-28 -16.400 -26 -17.600 -23 -18.300C-20 -18.900 -16.500 -19.700 -13 -20.800C-9 -22 -5 -23.500 0 -27z',
].join('');

/**
 * Values that differ between silver and bronze. Their positions belong to different spaces:
 * `carrier` and `rest` use the medal's own pixels, `shield` the carrier's units, `light` the scene
 * `comp_1`, and `copies` the scene `comp_0`.
 */
interface Metal {
  name: string;
  color: string;
  width: number;
  height: number;
  streakHeight: number;
  /** Invisible parent layer, which positions and scales the shield. */
  carrier: { index: number; name: string; at: readonly [number, number] };
  /**
   * Relative to the carrier and enlarged fourfold with it. For silver, 156.5 - 1 × 4 = 152.5 puts
   * the shield almost at the middle of a width of 304.
   */
  shield: { name: string; at: readonly [number, number] };
  /** Position, angle and size of the streak of light that `copies` repeats. */
  light: Pick<Layer, 'at' | 'turn' | 'scale'>;
  copies: readonly Pick<Layer, 'at' | 'scale'>[];
  blend: Layer['blend'];
  /** Frame and position at which the light stops, and the easing before that. */
  rest: readonly [frame: number, at: readonly [number, number], inX: number];
}

/**
 * `satisfies` checks each entry against `Metal` but keeps the exact keys, from which `shieldMedal`
 * takes its parameter type.
 */
const METALS = {
  silver: {
    name: 'silver',
    color: '#8C92AC',
    width: 304,
    height: 274,
    streakHeight: 558,
    carrier: { index: 1, name: 'Null 3', at: [156.5, 141.5] },
    shield: { name: 'shield 3', at: [-1, -6.911] },
    light: { at: [115.792, 247.854], turn: 29, scale: [77.561, 126.312] },
    copies: [
      { at: [644.968, 244.698], scale: [117.745, 119.396] },
      { at: [172.5, 195.5], scale: [65.256, 66.171] },
      { at: [255.5, 246.5], scale: 87.357 },
    ],
    blend: 'overlay',
    rest: [64, [139.613, 163.422], 0.096],
  },
  bronze: {
    name: 'bronze',
    color: '#BC5E36',
    width: 292,
    height: 292,
    streakHeight: 601,
    carrier: { index: 2, name: 'Null 2', at: [158, 154] },
    shield: { name: 'shield 2', at: [-3, -10.496] },
    light: { at: [124.532, 233.843], turn: 30, scale: [80.258, 118.317] },
    copies: [
      { at: [649.29, 346.5], scale: [145.032, 151.757] },
      { at: [181.5, 180.5], scale: [65.256, 66.171] },
      { at: [259.5, 241.5], scale: 87.357 },
    ],
    blend: 'screen',
    rest: [60, [136.613, 168.422], 0.066],
  },
} as const satisfies Record<string, Metal>;

/** Badge for the ranks 2 and 3: a shield with a white rim. Light moves over it and stops there. */
export async function shieldMedal(kind: keyof typeof METALS) {
  const metal: Metal = METALS[kind];
  const { name, color, width, height, carrier, rest } = metal;
  const picture = await streak(metal.streakHeight);
  // Anchor for the nested scenes, so that `at` gives the position of their centre and scaling
  // starts from there.
  const middle = [BOX.width / 2, BOX.height / 2] as const;
  // Ties a layer to the carrier by index. The layer then takes over the scale of 400, which also
  // makes the outline's line of 1 appear 4 wide.
  const attached = { parent: carrier.index, at: metal.shield.at };
  const shield = [group([path(SHIELD), fill(color)])];
  // `end` must come after frame 25.021, the key before it. `inX` only shapes how the light slows
  // down.
  const [end, place, inX] = rest;
  // Indexes are counted from the carrier's, so silver has 9, 10, 11 and 16, and bronze 10, 11, 12
  // and 17. They must stay distinct, since `parent` refers to them. The shield occurs twice: once
  // as the mask for the light, and once at the end of the list as the visible body under it. The
  // light stays at 96 % opacity after frame 53.
  return documentOf({
    ...TIMING,
    name,
    width,
    height,
    pictures: [picture],
    scenes: [
      {
        id: 'comp_0',
        name: `sheen ${name} precomp`,
        ...BOX,
        layers: metal.copies.map((copy) => ({
          ...copy,
          name: `sheen ${name} 2`,
          scene: 'comp_1',
          anchor: middle,
        })),
      },
      {
        id: 'comp_1',
        name: `sheen ${name} 2`,
        ...BOX,
        layers: [imageLayer(picture, { name: 'sheen', ...metal.light })],
      },
    ],
    layers: [
      { name: carrier.name, index: carrier.index, at: carrier.at, scale: 400, opacity: 0 },
      {
        ...attached,
        name: 'outline',
        index: carrier.index + 8,
        shapes: [group([path(SHIELD), line(WHITE, 1)])],
      },
      {
        ...attached,
        name: metal.shield.name,
        index: carrier.index + 9,
        matte: 'source',
        shapes: shield,
      },
      {
        name: `sheen ${name} precomp`,
        index: carrier.index + 10,
        scene: 'comp_0',
        matte: 'shown',
        blend: metal.blend,
        anchor: middle,
        scale: 83,
        opacity: keys([4, 0, linear], [12, 100, linear], [39, 100, linear], [53, 96]),
        at: keys(
          [4, [53.613, 150.422], [0.414, 0, 0.257, 1]],
          [25.021, [521.256, 252.001], [0.655, 0, inX, 1]],
          [end, place],
        ),
      },
      { ...attached, name: 'shield', index: carrier.index + 15, shapes: shield },
    ],
  });
}

const CROWN = [
  'M-12.500 8.700L-14 -2.600C-13.500 -2.500 -12.900 -2.700 -12.500 -3.100L-6.400 .6L-1 -5.200',
  'A1.900 1.900 0 1 1 1 -5.200L6.400 .6L12.500 -3.100C12.900 -2.700 13.500 -2.500 14 -2.600L12.500 8.700z',
].join('');
/**
 * One ball on each outer tip of the crown.
 */
const BALLS = [-13.2, 13.2].flatMap((x) => ellipse(x, -4.3, 3.6));
const CURL =
  'M-2 -1.4C-1.2 -3.2 2 -3 2 -.4C2 1.800 -.2 2.750 -2 2.750C-.6 1.800 .3 .8 .2 -.2C.1 -1.200 -1 -1.700 -2 -1.4z';

/**
 * The curl is drawn once. A negative x scale from `Math.sign` mirrors it for the left side. The
 * curls come first and so lie in front of the body. With black for all three colours the same
 * shapes give the dark copy, which shows about 5 pixels below the crown (1.324 × 4).
 */
const crownOf = (body: string, curls: string, edge: string) => [
  ...[-6, 6].map((x) =>
    group([path(CURL), fill(curls), line(edge, 0.5)], {
      at: [x, 3.6],
      scale: [Math.sign(x) * 100, 100],
    }),
  ),
  group([path(CROWN), ...BALLS, fill(body), line(edge, 0.5)]),
];

/** Size of a design unit in this animation. The app shows the badge 120 units high. */
const UNIT = BOX.height / 120;
/**
 * Centre of the profile image. With 529 / 120 ≈ 4.41 pixels per unit it lies at about (260.5,
 * 297.6), below the middle to leave room for the crown.
 */
const FACE = [BOX.width / 2, 67.5 * UNIT] as const;

const LEAF = 'M0 8C-5.500 3 -4.500 -4 0 -8C4.500 -4 5.500 3 0 8z';

/** A leaf of the wreath, which moves out from behind the rim. */
function leaf(angle: number, side: 1 | -1, order: number): Layer {
  // Angles count from the top, and `side` mirrors them: 90 degrees with side 1 is straight to the
  // right, with side -1 straight to the left.
  const turn = (angle * Math.PI) / 180;
  const place = (radius: number): [number, number] => [
    FACE[0] + side * radius * UNIT * Math.sin(turn),
    FACE[1] - radius * UNIT * Math.cos(turn),
  ];
  // The three pairs start at frames 8, 12 and 16, and each needs 14 frames.
  const from = 8 + order * 4;
  // At radius 30 a leaf is still hidden by the rim's disc of radius 38, and at 47.5 it stands out.
  // Taking 118 from the angle gives all leaves the same tilt to their radius. Each further pair is
  // slightly smaller.
  return {
    name: 'leaf',
    at: keys([from, place(30), easeOut], [from + 14, place(47.5)]),
    turn: side * (angle - 118),
    scale: (17 - order * 0.6) * (UNIT / 14) * 100,
    shapes: [group([path(LEAF), fill(side > 0 ? gold.shade : gold.base)])],
  };
}

/** Badge for rank 1: a golden rim for the profile image, a wreath, and a crown that hops once. */
export async function crownMedal() {
  const light = await streak(644);
  const [x, y] = FACE;
  // `radius` and `down` are in design units. `ellipse` takes full widths, hence the factor 2.
  const disc = (radius: number, color: string, down = 0) =>
    group([ellipse(x, y + down * UNIT, radius * 2 * UNIT), fill(color)]);
  // Listed from front to back: a thin light ring, the golden disc, and a brown disc 3 units lower
  // that shows as an edge below.
  const rim = [
    group([ellipse(x, y, 73 * UNIT), line(gold.light, 1.4 * UNIT)]),
    disc(38, gold.base),
    disc(38, '#8A4B00', 3),
  ];
  // The crown is squashed to 184 × 162 before it jumps at frame 10 and again when it lands at 30,
  // then bounces by 6 and rests at 40. The light crosses from frame 34 to 64, kept within the disc
  // of radius 38 by the mask just before it. The leaves must stay last, or they would cover the
  // rim instead of coming out from behind it.
  return documentOf({
    ...TIMING,
    ...BOX,
    name: 'gold',
    pictures: [light],
    scenes: [
      {
        id: 'comp_0',
        name: 'crown comp',
        layers: [
          {
            name: 'Layer 15',
            at: [239.034, 39.683],
            scale: 400,
            shapes: crownOf('#FFBA0C', '#FFDC12', WHITE),
          },
          {
            name: 'Layer 6',
            parent: 1,
            at: [0, 1.324],
            shapes: crownOf('#000000', '#000000', '#000000'),
          },
        ],
      },
    ],
    layers: [
      {
        name: 'crown',
        scene: 'comp_0',
        anchor: [239.034, 76],
        at: keys(
          [10, [x, 154], easeOut],
          [20, [x, 132], [0.6, 0, 0.9, 0.6]],
          [30, [x, 154], easeOut],
          [35, [x, 148], easeInOut],
          [40, [x, 154]],
        ),
        turn: keys([10, 0, easeInOut], [20, -7, easeInOut], [30, 0]),
        scale: keys(
          [6, [175, 175], easeInOut],
          [10, [184, 162], easeOut],
          [15, [170, 180], easeInOut],
          [30, [184, 162], easeWithOvershoot],
          [40, [175, 175]],
        ),
      },
      { name: 'rim', matte: 'source', shapes: [disc(38, gold.base)] },
      imageLayer(light, {
        name: 'sheen',
        matte: 'shown',
        blend: 'screen',
        turn: 29,
        scale: [60, 90],
        opacity: keys([34, 0, linear], [38, 100, linear], [58, 100, linear], [64, 0]),
        at: keys([34, [x - 240, y - 40], easeInOut], [64, [x + 260, y + 40]]),
      }),
      { name: 'rim', shapes: rim },
      ...[62, 84, 106].flatMap((angle, order) => [leaf(angle, 1, order), leaf(angle, -1, order)]),
    ],
  });
}
