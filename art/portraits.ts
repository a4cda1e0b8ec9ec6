/*
 * Composes portraits from one shared face and body plus a few layers that differ from person to
 * person. An `Appearance` holds the colours and the extra markup, `squarePortrait` stacks them in
 * a fixed order, and `portrait` cuts the result to a circle. The pieces of hair, glasses and beard
 * are drawn in the same 64 × 64 coordinates as the face, so they fit without being moved. All
 * strings are built once, when the module loads.
 */
import { circle, clipped, path, rect, stroke } from './svg';

/**
 * Also colours the eyes, the frames of the glasses and, by default, the brows, so a change here
 * reaches people whose hair has another colour.
 */
const HAIR = '#2A182E';

/**
 * Describes what sets one person apart. Markup in it must use the coordinates of the 64 × 64
 * square, because `squarePortrait` inserts it as it is.
 */
interface Appearance {
  background: string;
  skin: string;
  skinShade: string;
  clothes: string;
  clothesShade: string;
  lips?: string;
  /**
   * Falls back to the hair colour. Someone with light hair needs a value here, or the brows stay
   * dark.
   */
  brows?: string;
  /** Hair behind the head. */
  behind?: string;
  /** Hair, glasses and all else in front of the face. */
  over: string;
  /** Collar or other details on the clothes. */
  collar?: string;
}

/**
 * Symmetrical about x = 32, from 21.8 to 42.2. Hair, glasses and beard are fitted to these edges,
 * so a change of shape means redrawing them too.
 */
const FACE =
  'M21.8 29.5C21.8 22 25 17.5 32 17.5S42.2 22 42.2 29.5C42.2 38.5 38 44.4 32 44.4S21.8 38.5 21.8 29.5z';
/**
 * Runs down to y = 66, past the lower edge of the square, so that no background shows under the
 * clothes.
 */
const SHOULDERS = 'M26.8 48.3C19 49 13 52 10.5 57.5L7 66H57L53.5 57.5C51 52 45 49 37.2 48.3z';

/** A person's head and shoulders in a circle, 64 × 64. */
const portrait = (appearance: Appearance) =>
  clipped(circle(32, 32, 32, appearance.background), squarePortrait(appearance));

function squarePortrait({
  background,
  skin,
  skinShade,
  clothes,
  clothesShade,
  lips = '#7A2A2C',
  brows = HAIR,
  behind = '',
  over,
  collar = '',
}: Appearance) {
  // The order is what gives depth. The neck covers the clothes, the collar covers the neck, and
  // the face hides the inner half of the ears and the top of the neck. `over` comes last, so it
  // can cover the brows, eyes and mouth.
  return [
    rect(0, 0, 64, 64, 0, background),
    behind,
    clipped(
      path(SHOULDERS, clothes),
      path(SHOULDERS, clothes),
      path('M41 46C43.5 52 44.5 58 44.4 66H64V46z', clothesShade),
    ),
    rect(26.9, 40, 10.2, 12, 5.1, skinShade),
    collar,
    circle(21.6, 32.5, 2.7, skinShade),
    circle(42.4, 32.5, 2.7, skinShade),
    clipped(
      path(FACE, skin),
      path(FACE, skin),
      path('M38 16V33C38 39 35.5 43 31 45.5H48V16z', skinShade, { opacity: 0.55 }),
    ),
    stroke(
      'M25.1 28.7C26.6 27.5 28.6 27.5 30.2 28.3M33.8 28.3C35.4 27.5 37.4 27.5 38.9 28.7',
      brows,
      1.25,
    ),
    circle(27.8, 31.6, 1.5, HAIR),
    circle(36.2, 31.6, 1.5, HAIR),
    stroke('M28 37.2C30 39.7 34 39.7 36 37.2', lips, 1.5),
    over,
  ].join('');
}

const shortHair = path(
  'M21.3 28.5C19.9 18.5 24.5 13.1 32.7 13.1S44 18.5 42.7 28.5C42.3 25.5 41 23.5 39.3 22C34.5 22.9 28.5 22.2 25.3 20C23 22 21.8 25 21.3 28.5z',
  HAIR,
);
/**
 * Five overlapping circles make the bumpy top, and the path below them closes the gaps and forms
 * the hairline. Every row has three numbers, so the zeros only satisfy the type checker.
 */
const curls =
  [
    [24.8, 20, 4.8],
    [28.5, 17, 4.6],
    [33, 15.8, 4.9],
    [37.5, 17.2, 4.5],
    [40.5, 20.5, 4],
  ]
    .map(([x = 0, y = 0, r = 0]) => circle(x, y, r, HAIR))
    .join('') +
  path(
    'M20.6 29C19 25 20 21 23 19H41C44.5 21 45 25 43.4 29C42.6 26 41.5 24.5 40 23.8C35 24.6 28 24.6 24 23.6C22.5 24.5 21.2 26 20.6 29z',
    HAIR,
  );
/**
 * The two halves meet at (32, 19.8) and fall away to y = 31 at the sides, which leaves the
 * forehead free for a `bindi`.
 */
const parting = path(
  'M20.4 31C18.5 18 24 12.9 32 12.9S45.5 18 43.6 31C39.5 29 34.5 25 32 19.8C29.5 25 24.5 29 20.4 31z',
  HAIR,
);
/**
 * Meant for `behind`: the shoulders and face are painted over it, so it shows only around the head
 * and beside the neck. In `over` it would hide the face.
 */
const longHair = rect(17, 12.7, 30, 50, 14.5, HAIR);
const bindi = (color: string) => circle(32, 26.4, 1.3, color);

/**
 * The lenses mirror each other about x = 32, and the bridge spans the gap from 31.1 to 32.9. A
 * fill opacity of 0.22 lets the eyes, which are painted earlier, show through.
 */
const glasses =
  rect(22.7, 28.3, 8.4, 7, 2.6, '#FFFFFF', {
    'fill-opacity': 0.22,
    stroke: HAIR,
    'stroke-width': 1.3,
  }) +
  rect(32.9, 28.3, 8.4, 7, 2.6, '#FFFFFF', {
    'fill-opacity': 0.22,
    stroke: HAIR,
    'stroke-width': 1.3,
  }) +
  stroke('M31.1 31C31.6 30.5 32.4 30.5 32.9 31', HAIR, 1.3);

/**
 * The second path darkens the right side, where the face and clothes have their shade too, and the
 * thin strokes suggest folds.
 */
const turban =
  path(
    'M19.3 27C18.5 16 23.5 10 32 10S45.5 16 44.7 27C41.5 23.5 37 21.7 32 21.7S22.5 23.5 19.3 27z',
    '#F08022',
  ) +
  path(
    'M37 10.9C42.5 13 45.2 18.5 44.7 27C43 25 41 23.7 38.8 22.8C40 18.5 39.5 14 37 10.9z',
    '#D2620F',
  ) +
  stroke('M20.3 21C24 17 30 14 37.5 13M20.3 24C25 19.5 31 17 38.5 16.3', '#D2620F', 0.9);

/**
 * Covers the mouth that `squarePortrait` has already drawn, and therefore brings its own. For the
 * same reason `lips` has no visible effect on a person with this beard.
 */
const beard =
  path(
    'M21.9 31.5C22.5 34 25 35.5 27.5 34.6C30.5 33.6 33.5 33.6 36.5 34.6C39 35.5 41.5 34 42.1 31.5C42.9 40 38.5 46.3 32 46.3S21.1 40 21.9 31.5z',
    HAIR,
  ) + stroke('M29.3 37.8C31 39 33 39 34.7 37.8', '#E39A8B', 1.7);

/**
 * Named because it is used twice, for the square document picture and for the first round
 * portrait. A change here alters both.
 */
const arjun: Appearance = {
  background: '#704DB5',
  skin: '#CB9064',
  skinShade: '#B67B4F',
  clothes: '#1DAA68',
  clothesShade: '#118551',
  over: shortHair,
  collar: path('M29.6 53L34.4 53L32 61z', '#E9FFF4'),
};

/** Photo of the first person for identity cards, 64 × 64: square instead of round. */
export const documentPicture = squarePortrait(arjun);

/** Eight people for profile images, in the order of the backend's names for computer players. */
export const portraits = [
  portrait(arjun),
  portrait({
    background: '#E7A23B',
    skin: '#DBA577',
    skinShade: '#C48D5E',
    clothes: '#C5366E',
    clothesShade: '#9A2555',
    lips: '#B02A3A',
    behind: longHair,
    over:
      parting +
      bindi('#D7212E') +
      circle(21.4, 36.5, 1.5, '#FFD15C') +
      circle(42.6, 36.5, 1.5, '#FFD15C'),
  }),
  portrait({
    background: '#2F80D1',
    skin: '#BC7E50',
    skinShade: '#A0663B',
    clothes: '#F3E8D5',
    clothesShade: '#D9C9AE',
    over: beard + turban,
    collar: rect(30.7, 51, 2.6, 14, 0, '#CDBB9A'),
  }),
  portrait({
    background: '#22A68A',
    skin: '#A9683E',
    skinShade: '#8D5230',
    clothes: '#3F4FAB',
    clothesShade: '#2C3885',
    lips: '#5E1A1E',
    over: curls + glasses,
    collar: stroke('M25.8 50L32 56.5L38.2 50', '#F3F3FB', 3.2, {
      'stroke-linecap': 'butt',
      'stroke-linejoin': 'miter',
    }),
  }),
  portrait({
    background: '#E2605A',
    skin: '#C98E5D',
    skinShade: '#B27848',
    clothes: '#7C3FC1',
    clothesShade: '#5F2AA0',
    lips: '#A32030',
    behind: circle(32, 12, 6, HAIR),
    over:
      parting +
      bindi('#9E1426') +
      rect(20.4, 34.5, 1.9, 4.8, 0.95, '#FFD15C') +
      rect(41.7, 34.5, 1.9, 4.8, 0.95, '#FFD15C'),
    collar: path('M21.5 49.6L26.5 48.6C30 54 35 60 41 66H31C27 61 24 55 21.5 49.6z', '#FFD15C'),
  }),
  portrait({
    background: '#4E5C8D',
    skin: '#C28557',
    skinShade: '#A86C40',
    clothes: '#8D5B39',
    clothesShade: '#704327',
    lips: '#A86C40',
    brows: '#E4E1EC',
    over:
      path(
        'M21.8 29C19.8 23 21.5 18.5 24.3 17.5L23.8 24zM42.2 29C44.2 23 42.5 18.5 39.7 17.5L40.2 24z',
        '#D8D5E4',
      ) +
      path(
        'M22.8 18.8C25 15 28 13.6 32 13.6S39 15 41.2 18.8C35 17.6 29 17.6 22.8 18.8z',
        '#D8D5E4',
      ) +
      path(
        'M25 38.8C26.5 35.5 30 34.6 32 36C34 34.6 37.5 35.5 39 38.8C36 40.3 33.5 39.6 32 38.5C30.5 39.6 28 40.3 25 38.8z',
        '#F4F2FA',
      ),
    collar: rect(29, 52, 6, 3.4, 0.5, '#EFE0C4'),
  }),
  portrait({
    background: '#3FA7B5',
    skin: '#B97A4C',
    skinShade: '#9E6237',
    clothes: '#F08022',
    clothesShade: '#C9600E',
    lips: '#8E2230',
    behind: rect(17.5, 13, 29, 29, 13, HAIR),
    over:
      path(
        'M20.5 31C18.5 18 24 12.9 32 12.9S45.5 18 43.5 31C42.5 27 40.5 24.5 38 23.5C32 25.5 25 24.5 22.5 22.5C21.2 25 20.7 28 20.5 31z',
        HAIR,
      ) + glasses,
  }),
  portrait({
    background: '#B0577F',
    skin: '#9A5C35',
    skinShade: '#7F4827',
    clothes: '#E9E5F5',
    clothesShade: '#C6BEDD',
    lips: '#5E1A1E',
    over:
      path(
        'M20.3 24.5C19.5 16.5 24.5 11.8 32 11.8S44.5 16.5 43.7 24.5C36 21.8 28 21.8 20.3 24.5z',
        '#278EF4',
      ) +
      path('M20 24.6C28 20.6 36 20.6 44 24.6L45.5 26.4C36.5 23.2 27.5 23.2 18.5 26.4z', '#0F64C8') +
      stroke('M27.8 42.3C30.5 44 33.5 44 36.2 42.3', HAIR, 2),
    collar: stroke('M27 50.5C29 54.5 35 54.5 37 50.5', '#C6BEDD', 1.6),
  }),
] as const;

/** A plain head and shoulders, 64 × 64, for players that aren't known yet. */
export const silhouette = (background: string, figure: string) =>
  clipped(
    circle(32, 32, 32, background),
    circle(32, 32, 32, background),
    circle(32, 24.5, 10.5, figure),
    path('M12 66C12 50 20 39.5 32 39.5S52 50 52 66z', figure),
  );
