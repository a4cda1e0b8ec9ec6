/*
 * Builds two Lottie documents out of vector shapes and rendered pictures. dcLogo stacks hexagonal
 * plates, two pictures of the letters and a moving disc into one scene, which the outer document
 * centres and scales. resultLoader sends a pawn round four cells and lights each cell around the
 * landing. In both, layers listed first are drawn on top. A layer with matte 'source' has to stand
 * directly before the 'shown' layer that it masks.
 */
import {
  easeInOut,
  ellipse,
  fill,
  gradient,
  group,
  keys,
  linear,
  morph,
  path,
  type Track,
} from '../lottie';
import { documentOf, type Layer } from '../lottieDocument';
import { MARK_OUTLINES } from '../marks';
import { colorsClockwise, players } from '../palette';
import { pawn } from '../pieces';
import { group as moved, tag } from '../svg';
import { imageLayer, renderSoftImage } from './parts';

type Curve = readonly [number, number, number, number];

/** Positions of a badge's edges, relative to its centre. */
type Edges = readonly [left: number, right: number, top: number, bottom: number];

/** SVG path of a hexagon that stands on one of its corners. All corners are round. */
function hexagon([left, right, top, bottom]: Edges): string {
  // Clockwise from the top. Halving top and bottom for the side corners only works with the origin
  // in the centre.
  const corners = [
    [0, top],
    [right, top / 2],
    [right, bottom / 2],
    [0, bottom],
    [left, bottom / 2],
    [left, top / 2],
  ] as const;
  // Gives the point 16% of the way from one corner to another: from [0, -324] towards [294, -162]
  // it is 47.04 -298.08. The remainder wraps the index, so index + 5 means the corner before and
  // index + 1 the one after.
  const between = (from = 0, to = 0) => {
    const [[x = 0, y = 0] = [], [endX = 0, endY = 0] = []] = [corners[from % 6], corners[to % 6]];
    return `${x + (endX - x) * 0.16} ${y + (endY - y) * 0.16}`;
  };
  const sides = corners.map(
    ([x, y], index) => `L${between(index, index + 5)}Q${x} ${y} ${between(index, index + 1)}`,
  );
  // Starts where the last curve ends, so closing adds no edge. Every hexagon has the same commands
  // in the same order, which lets morph pair their points.
  return `M${between(5, 0)}${sides.join('')}z`;
}

const SHAPING: Curve = [1, 0, 0.437, 1];
const SETTLING: Curve = [0.209, 0, 0, 1];
const SOFTLY: Curve = [0.333, 0, 0, 1];

/** A hexagon that grows from `narrow` to `full`, and then changes to `settled`. */
const plate = (narrow: Edges, full: Edges, settled: Edges = full) =>
  morph([1, hexagon(narrow), SHAPING], [76, hexagon(full), SETTLING], [150, hexagon(settled)]);

const face = () =>
  morph([1, hexagon([-255, 294, -324, 298]), SOFTLY], [150, hexagon([-293, 294, -324, 316])]);
const faceLight = gradient(
  'linear',
  [289, -349],
  [-219, 213],
  [
    [0, '#FFFFFF'],
    [0.219, '#EDC6FF'],
    [0.438, '#DB8EFF'],
    [0.724, '#9D5ACF'],
    [1, '#5F259F'],
  ],
);
const bodyLight = gradient(
  'linear',
  [245, -290],
  [-115, 110],
  [
    [0, '#5F259F'],
    [0.5, '#481383'],
    [1, '#310066'],
  ],
);
/** White light that is only visible near the rim. */
const rimLight = gradient(
  'radial',
  [3, 3],
  [239, 353],
  [
    [0, '#FFFFFF', 0],
    [0.822, '#FFFFFF', 0],
    [0.905, '#FFFFFF', 0.5],
    [1, '#FFFFFF', 1],
  ],
);

/** A disc that moves in from the upper left. */
const sweep = (paint: object): Pick<Layer, 'at' | 'scale' | 'shapes'> => ({
  at: [474.5, 495.5],
  scale: 83,
  shapes: [
    group([ellipse(0, 0, 846), paint], {
      at: keys([97, [-431, -750], SOFTLY], [125, [-47, -32]]),
    }),
  ],
});
/** Makes the next layer visible only where the moving disc is. */
const uncover: Layer = { name: 'm', matte: 'source', ...sweep(fill('#000000')) };

const letters = (fillColor: string, more: Readonly<Record<string, string | number>> = {}) =>
  tag(
    'text',
    {
      x: 283,
      y: 283,
      'font-family': 'Poppins',
      'font-weight': 800,
      'font-size': 340,
      'text-anchor': 'middle',
      fill: fillColor,
      ...more,
    },
    'DC',
  );

/** Badge of the discount credits: it takes shape, and then light moves over it. */
export async function dcLogo() {
  const edge = { stroke: '#310066', 'stroke-width': 26, 'stroke-linejoin': 'round' };
  // This picture is 24 narrower and 21 lower than the one beneath. Shifting the letters by half of
  // that, 12 and 10.5, keeps them in the same place relative to the picture's centre.
  const top = await renderSoftImage(
    'image_0',
    moved('translate(-12 -10.500)', letters('#FFFFFF')),
    542,
    308,
    542,
  );
  const beneath = await renderSoftImage('image_1', letters('#310066', edge), 566, 329, 566);
  // One track for both pictures keeps the white letters on their dark edge while they grow.
  const growing: Track = keys([84, 80, SOFTLY], [118, 100]);
  // A source masks just the layer after it, so uncover is repeated before each layer that the disc
  // reveals. The rim light is masked by the face and has faded by frame 118, before the disc stops
  // at 125. Of the plates at the end, the grey one reaches down to 428 at frame 76 and settles at
  // 406.
  const badge: Layer[] = [
    { name: 'l', matte: 'source', at: [438.7, 474.3], shapes: [group([face(), faceLight])] },
    {
      name: 'm',
      matte: 'shown',
      ...sweep(rimLight),
      opacity: keys([97, 100, linear], [118, 0]),
    },
    uncover,
    imageLayer(top, { name: 'e', matte: 'shown', at: [443.4, 462.6], scale: growing }),
    uncover,
    imageLayer(beneath, { name: 'd', matte: 'shown', at: [441.4, 462.4], scale: growing }),
    uncover,
    { name: 'l', matte: 'shown', at: [438.7, 474.3], shapes: [group([face(), faceLight])] },
    {
      name: 'd',
      at: [436, 474.5],
      shapes: [group([plate([-294, 337, -372, 344], [-336, 337, -372, 363]), bodyLight])],
    },
    {
      name: 'w',
      at: [436, 473.7],
      shapes: [group([plate([-306, 350, -382, 355], [-349, 350, -380, 377]), fill('#FFFFFF')])],
    },
    {
      name: 'b',
      at: [450.3, 502],
      shapes: [
        group([
          plate([-322, 342, -409, 333], [-361, 362, -409, 428], [-361, 362, -409, 406]),
          fill('#C8C8C8'),
        ]),
        group([
          plate([-337, 359, -431, 362], [-379, 380, -431, 453], [-379, 380, -431, 431]),
          fill('#1E160E'),
        ]),
      ],
    },
  ];
  const scene = {
    id: 'comp_0',
    name: 'D',
    width: 900,
    height: 970,
    layers: badge.map((layer) => ({ ...layer, to: 600 })),
  };
  return documentOf({
    version: '5.9.6',
    name: 'D',
    width: 850,
    height: 887,
    begin: 10,
    frames: 136,
    pictures: [top, beneath],
    scenes: [scene],
    layers: [
      {
        name: 'D',
        scene: scene.id,
        anchor: [450, 512],
        at: [425, 443.5],
        scale: 92,
      },
    ],
  });
}

/** Loader: a pawn hops around a square of four cells, one in each player's colour. */
export async function resultLoader() {
  // Frames from one landing to the next. Four hops make 179, the length of the loop, so both
  // numbers have to change together.
  const HOP = 44.75;
  const cells = [
    [310, 388],
    [770, 388],
    [770, 846],
    [310, 846],
  ] as const;
  // Cropped, so that the image has no margin beside the pawn.
  const hero = await renderSoftImage(
    'image_0',
    moved('translate(-5 -1)', pawn('green')),
    38,
    46,
    762,
  );
  const cellAt = (index: number) => cells[index % cells.length] ?? cells[0];
  // On each cell the pawn waits 16 frames, rises for 15 and falls for the remaining 13.75. The
  // peak is 200 above the higher of the two cell centres: the first hop leaves [310, 298] and
  // peaks at [540, 188].
  const way = cells.flatMap(([x, y], index) => {
    const [endX, endY] = cellAt(index + 1);
    const start = index * HOP;
    const high = [(x + endX) / 2, Math.min(y, endY) - 200];
    return [
      [start, [x, y - 90], easeInOut],
      [start + 16, [x, y - 90], [0.3, 0, 0.6, 1]],
      [start + 31, high, [0.4, 0, 0.7, 1]],
    ] as const;
  });
  return documentOf({
    version: '5.9.0',
    name: 'l',
    width: 1080,
    height: 1080,
    frames: 179,
    rate: 30,
    pictures: [hero],
    layers: [
      imageLayer(hero, {
        name: 'pawn',
        at: keys(...way, [179, [cells[0][0], cells[0][1] - 90]]),
        scale: 36,
      }),
      ...colorsClockwise.flatMap((color, index): Layer[] => {
        const { tile, tileLip, mark } = players[color];
        const start = index * HOP;
        // A cell brightens in the 12 frames before the pawn lands and stays bright for 30. The
        // first cell would need keys before frame 0, so it starts bright, and its brightening is
        // placed at the end, from 164 to 179.
        const glow: Track =
          index === 0
            ? keys(
                [0, 100, easeInOut],
                [30, 100, easeInOut],
                [60, 45, easeInOut],
                [164, 45],
                [179, 100],
              )
            : keys(
                [start - 12, 45, easeInOut],
                [start, 100, easeInOut],
                [start + 30, 100],
                [start + 60, 45],
              );
        // The mark lies on the tile, and the tile on the lip, which reaches 26 lower and shows as
        // a strip below it.
        return [
          {
            name: color,
            at: [...cellAt(index)],
            opacity: glow,
            shapes: [
              group([...MARK_OUTLINES[mark].map((outline) => path(outline)), fill('#FFFFFF')], {
                anchor: [12, 12],
                scale: 920,
              }),
              group([path(cellShape(206)), fill(tile)]),
              group([path(cellShape(232)), fill(tileLip)]),
            ],
          },
        ];
      }),
    ],
  });
}

/**
 * Only the lower edge varies; the corners keep their size of 46. As a const it exists only once
 * the module has loaded, which is early enough for resultLoader's calls.
 */
const cellShape = (bottom: number) =>
  `M-160 -206H160Q206 -206 206 -160V${bottom - 46}Q206 ${bottom} 160 ${bottom}H-160Q-206 ${bottom} -206 ${bottom - 46}V-160Q-206 -206 -160 -206z`;
