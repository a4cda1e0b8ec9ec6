import {
  documentOf,
  ellipse,
  fill,
  gradient,
  group,
  keys,
  type Layer,
  line,
  linear,
  path,
  type Track,
} from '../lottie';
import { circle, radial } from '../svg';
import { carriedSoft, shown } from './parts';

const CENTRE = [2548, 2516] as const;

/** A circle drawn in violet that grows darker from one side to the other. */
const ring = (
  diameter: number,
  at: readonly [number, number],
  width: Track,
  from: readonly [number, number],
  to: readonly [number, number],
) =>
  group(
    [
      ellipse(0, 0, diameter),
      {
        ...line('#710DAC', width),
        ...gradient('linear', from, to, [
          [0, '#710DAC'],
          [0.516, '#521184'],
          [1, '#32155C'],
        ]),
        ty: 'gs',
        lc: 1,
        lj: 1,
        ml: 4,
      },
    ],
    { at },
  );

const wave = (width: Track) => [ring(116, [66, 66], width, [22.541, 25.373], [-73.611, -67.197])];

const [yellow, green, blue, red] = ['#FDB718', '#22B057', '#13A9E1', '#EE3340'];

/** A white cube, with a wedge for each player on its upper side. */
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
  opacity: keys([58, 100, [0.333, 0, 0.667, 1]], [69, 0]),
  shapes: wave(
    keys(
      [5, 3, [0.333, 0, 0.667, 1]],
      [27.586, 8, [0.333, 0, 0.667, 1]],
      [46.586, 5, [0.323, 0.008, 0.617, 1]],
      [59, 3.046, [0.333, 0, 0.303, 1]],
      [68, 0.6],
    ),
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
  opacity: keys(
    [117, 0, linear],
    [119, 100, linear],
    [133.44, 100, [0.333, 0, 0.667, 1]],
    [148, 0],
  ),
  shapes: wave(
    keys(
      [104, 3, [0.333, 0, 0.833, 1]],
      [117, 7.7, [0.447, 0, 0.587, 0.819]],
      [124, 1, linear],
      [148.56, 0.6],
    ),
  ),
};

/** Lies over the map while players are looked for, as long as that takes. */
export async function searchRadar() {
  const veil = radial([
    [0, '#6D2AB6', 0.05],
    [0.6, '#6D2AB6', 0.14],
    [1, '#710DAC', 0.4],
  ]);
  const ground = await carriedSoft(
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
        shapes: [ring(178, [97, 373.799], 8, [0, 0], [100, 0])],
      },
      shown(ground, { name: 'g', from: -10, to: 223, start: 2, at: CENTRE, scale: 800 }),
    ],
  });
}
