import { ellipse, fill, gradient, group, keys, line, linear, path, type Track } from '../lottie';
import { documentOf, type Layer } from '../lottieDocument';
import { circle, radial } from '../svg';
import { imageLayer, renderSoftImage } from './parts';

const CENTRE = [2548, 2516] as const;

const VIOLET = '#A97BFF';
/** Line width. The app shows the animation 600 instead of 5000 wide, so lines become 1.5 wide. */
const LINE = 12.5;

/** Width for a line on a scaled layer, so that it looks as thin as the others. */
const thin = (scale: number) => (LINE * 100) / scale;

const wave = (width: Track) => [group([ellipse(0, 0, 116), line(VIOLET, width)], { at: [66, 66] })];

/** A circle whose line is transparent on one side, so that its rotation is visible. */
const sweep = group(
  [
    ellipse(0, 0, 178),
    {
      ...line(VIOLET, thin(800)),
      ...gradient(
        'linear',
        [-89, 0],
        [89, 0],
        [
          [0, VIOLET, 0],
          [1, VIOLET, 0.8],
        ],
      ),
      ty: 'gs',
    },
  ],
  { at: [97, 373.799] },
);

const [yellow, green, blue, red] = ['#FDB718', '#22B057', '#13A9E1', '#EE3340'];

/** A white cube with a rhombus in each player's colour on its upper side. */
const CUBE = [
  group([path('M20.912 5.300L25.300 7.899L20.912 10.500L18.600 7.899z'), fill(yellow)]),
  group([path('M15.300 9.700L19.700 12.200L15.300 14.700L10.900 12.200z'), fill(green)]),
  group([path('M15 2.100L19.300 4.600L15 7.100L10.700 4.600z'), fill(blue)]),
  group([path('M9.139 5.800L11.600 8.500L9.139 11.200L4.500 8.500z'), fill(red)]),
  group([path('M15.032 .25L.925 8.357L15.032 16.601L29.252 8.357z'), fill('#FFFFFF')]),
  group([path('M.25 9.600L14.400 17.800V36.095L1.500 28.600L.25 26.500z'), fill('#FFFFFF')]),
  group([path('M15.700 17.800L29.891 9.600V26.500L28.600 28.600L15.700 36.095z'), fill('#FFFFFF')]),
];

const PULSE = keys(
  [8, 15, [0.333, 0, 0.667, 1]],
  [11.947, 9, [0.333, 0, 0.667, 1]],
  [17.474, 22, [0.167, 0, 0.667, 1]],
  [26, 15, linear],
  [47, 15, [0.333, 0, 0.667, 1]],
  [51, 12, [0.333, 0, 0.667, 1]],
  [56.474, 22, [0.167, 0, 0.355, 1]],
  [71, 15, linear],
  [106, 15, [0.333, 0, 0.667, 1]],
  [110.938, 12, [0.333, 0, 0.667, 1]],
  [117, 22, [0.167, 0, 0, 1]],
  [139, 15],
);

const FIRST_WAVE: Layer = {
  name: 'w',
  to: 221,
  at: [2547.984, 2516],
  anchor: [66, 66],
  scale: keys(
    [3, 0, [0.592, 0, 0.26, 1]],
    [11, 912, [0.333, 0, 0.667, 1]],
    [24.586, 768, linear],
    [48, 768, [0.567, 0, 0.93, -3.776]],
    [55, 977.817, [0.1, 0.214, 0.482, 1.001]],
    [68, 3968],
  ),
  opacity: keys([48, 80, linear], [68, 0]),
  shapes: wave(
    keys([48, thin(768), linear], [55, thin(978), [0.1, 0.6, 0.482, 1]], [68, thin(3968)]),
  ),
};

const SECOND_WAVE: Layer = {
  name: 'w',
  from: 99,
  to: 320,
  start: 99,
  at: [2547.984, 2516],
  anchor: [66, 66],
  scale: keys([102, 824, [0.592, 0, 0, 0.98]], [164.974, 4352]),
  opacity: keys([102, 0, linear], [106, 80, linear], [148, 0]),
  shapes: wave(keys([102, thin(824), [0.3, 0.6, 0.3, 1]], [148, thin(4352)])),
};

/** Waves over the map of India. Played in a loop while the app searches for opponents. */
export async function searchRadar() {
  const veil = radial([
    [0, VIOLET, 0.14],
    [1, VIOLET, 0],
  ]);
  const ground = await renderSoftImage(
    'image_0',
    veil.definition + circle(93, 93, 92, veil.fill),
    186,
    186,
    186,
  );
  return documentOf({
    version: '5.9.0',
    name: 'r',
    width: 5000,
    height: 5000,
    rate: 30,
    frames: 179,
    pictures: [ground],
    layers: [
      {
        name: 'd',
        to: 199,
        at: CENTRE,
        scale: PULSE,
        turn: keys([43, 0, [0.768, 0, 0, 1]], [84, 360]),
        shapes: [group(CUBE, { anchor: [15.07, 18.2], scale: 5454 })],
      },
      FIRST_WAVE,
      SECOND_WAVE,
      {
        name: 'w',
        to: 221,
        at: [2547.984, 2516],
        anchor: [97, 373.799],
        scale: 800,
        turn: keys([2, 0, linear], [90, 360, linear], [167, 720]),
        shapes: [sweep],
      },
      imageLayer(ground, { name: 'g', from: -10, to: 223, start: 2, at: CENTRE, scale: 800 }),
    ],
  });
}
