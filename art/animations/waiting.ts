/*
 * Builds the animations for moments of waiting: dots, a seat that searches for a player, the
 * player found, a live marker and the app loader. The two seat animations share a 256 × 256 canvas
 * centred on [128, 128] and the same picture size. Both must await their rendered pictures before
 * the document can be put together.
 */
import { tickBadge } from '../badges';
import {
  easeIn,
  easeInOut,
  easeOut,
  ellipse,
  fill,
  group,
  keys,
  line,
  linear,
  path,
  type Track,
  trimPath,
} from '../lottie';
import { documentOf, type Layer } from '../lottieDocument';
import { MARK_OUTLINES } from '../marks';
import { players } from '../palette';
import { portraits, silhouette } from '../portraits';
import { imageLayer, popping, renderImage } from './parts';

/**
 * A circle of radius 7 around (0, 0). The group scale of 300 makes it 42 wide, the full height of
 * the loader, and the dot at x 141 ends exactly at the right edge, 162.
 */
const DOT =
  'M0 7C-3.866 7 -7 3.866 -7 0C-7 -3.866 -3.866 -7 0 -7C3.866 -7 7 -3.866 7 0C7 3.866 3.866 7 0 7z';

const dot = (name: string, x: number, start: number, opacity: Track): Layer => ({
  name,
  start,
  at: [x, 21],
  opacity,
  shapes: [group([path(DOT), fill('#E2E1E1')], { scale: 300 })],
});

/** Three dots that light up and go out from left to right. */
export const loading = () =>
  documentOf({
    name: 'loader 3',
    width: 162,
    height: 42,
    frames: 90,
    layers: [
      dot(
        'dot3',
        141,
        0,
        keys(
          [0, 20, linear],
          [3, 0, linear],
          [12, 0, linear],
          [22, 100, linear],
          [83, 100, linear],
          [90, 20],
        ),
      ),
      dot('dot2', 81, 30, keys([8, 0, linear], [18, 100, linear], [79, 100, linear], [89, 0])),
      dot('dot1', 21, 0, keys([0, 0, linear], [10, 100, linear], [71, 100, linear], [81, 0])),
    ],
  });

/** Width of the embedded profile images, in pixels. */
const IMAGE_SIZE = 271;
/** Scale at which a profile image fills a seat. */
const IN_SEAT = (100 * 205) / IMAGE_SIZE;
/**
 * Two half circles of radius 102 around (128, 128), since a single arc cannot return to its own
 * start. It clips the moving faces to the size of the seat layer's disc, 204 across.
 */
const CIRCLE = 'M128 26A102 102 0 0 1 128 230A102 102 0 0 1 128 26z';

/** Profile images that roll through a seat for which no player has been found yet. */
export async function avatarRoll() {
  /** Frames per image. `Seat.tsx` uses the same number to start with another image. */
  const STEP = 34;
  // Frames an image stands still before it leaves. The remaining 20 frames of a step are the
  // movement.
  const REST = 14;
  // The picture name follows the place in the roll, not the portrait number, so place 0 shows
  // portrait 3.
  const images = await Promise.all(
    [3, 4, 1].map((index, place) =>
      renderImage(`image_${place}`, portraits[index] ?? '', 64, 64, IMAGE_SIZE / 64),
    ),
  );
  const passing = images.flatMap((image, place) => {
    // An image arrives during the last 20 frames of the step before its own. The places give -20,
    // 14 and 48. Image 1 therefore comes in from 14 to 34, rests until 48 and is gone at 68, while
    // image 2 slides in behind it with the same distance and easing.
    const arrival = place * STEP + REST - STEP;
    const common = { name: 'face', opacity: 60, scale: IN_SEAT };
    const leaves = imageLayer(image, {
      ...common,
      from: place * STEP,
      to: (place + 1) * STEP,
      at: keys([place * STEP + REST, [128, 128], easeInOut], [(place + 1) * STEP, [128, 344]]),
    });
    // The first image would arrive before frame 0, so its arrival moves to the end of the loop:
    // -20 becomes 82. It is in place at 102, where the loop starts again with the same image at
    // rest.
    const start = arrival < 0 ? arrival + 3 * STEP : arrival;
    const arrives = imageLayer(image, {
      ...common,
      from: start,
      to: start + STEP - REST,
      at: keys([start, [128, -88], easeInOut], [start + STEP - REST, [128, 128]]),
    });
    return [leaves, arrives];
  });
  // The turning light ends at frame 102, written out as a number. It has to equal 3 * STEP, or the
  // light jumps when the animation repeats.
  return documentOf({
    version: '4.8.0',
    name: 'Roll',
    width: 256,
    height: 256,
    frames: 3 * STEP,
    pictures: images,
    scenes: [{ id: 'passing', layers: passing }],
    layers: [
      {
        name: 'turning light',
        at: [128, 128],
        turn: keys([0, 0, linear], [102, 360]),
        shapes: [group([ellipse(0, 0, 236), trimPath(8, 34), line('#E9DCFB', 8)])],
      },
      { name: 'ring', at: [128, 128], shapes: [group([ellipse(0, 0, 236), line('#6F4BB5', 8)])] },
      { name: 'faces', scene: 'passing', inside: CIRCLE },
      { name: 'seat', at: [128, 128], shapes: [group([ellipse(0, 0, 204), fill('#1B0E31')])] },
    ],
  });
}

/** An opponent has been found. The last frame stays visible in the seat. */
export async function playerReady() {
  const person = await renderImage(
    'image_0',
    silhouette('#12875B', '#C9F7E2'),
    64,
    64,
    IMAGE_SIZE / 64,
  );
  const tick = await renderImage('image_1', tickBadge(), 24, 24, 3.6);
  // Tick and rim share position, start and `popping(22)`, so they grow as one badge. The wave is
  // over at frame 40, which keeps it out of the last frame that remains in the seat.
  return documentOf({
    version: '4.8.0',
    name: 'End',
    width: 256,
    height: 256,
    frames: 70,
    pictures: [person, tick],
    layers: [
      imageLayer(tick, { name: 'tick', from: 22, at: [200, 200], scale: popping(22) }),
      {
        name: 'rim',
        from: 22,
        at: [200, 200],
        scale: popping(22),
        shapes: [group([ellipse(0, 0, 102), fill('#24143C')])],
      },
      imageLayer(person, { name: 'person', at: [128, 128], scale: popping(0, 85) }),
      {
        name: 'wave',
        at: [128, 128],
        from: 6,
        to: 40,
        scale: keys([6, 70, easeOut], [40, 112]),
        opacity: keys([6, 90, easeIn], [40, 0]),
        shapes: [group([ellipse(0, 0, 224), line('#01C981', 7)])],
      },
    ],
  });
}

/** A green dot with a wave, to mark live numbers. */
export const liveCount = () =>
  documentOf({
    name: 'live',
    width: 40,
    height: 40,
    frames: 96,
    layers: [
      { name: 'point', at: [20, 20], shapes: [group([ellipse(0, 0, 17), fill('#2BE08A')])] },
      {
        name: 'wave',
        at: [20, 20],
        scale: keys([0, 45, easeOut], [72, 100]),
        opacity: keys([0, 55, easeInOut], [72, 0]),
        shapes: [group([ellipse(0, 0, 39), fill('#2BE08A')])],
      },
    ],
  });

/** Loader: the four marks of the players' colours grow one after the other. */
export function raraTarvineLoader() {
  // The order is the order of growth, clockwise from the upper left. `as const` keeps the mark
  // names literal, as the lookup in MARK_OUTLINES needs.
  const places = [
    { mark: 'star', x: 17, y: 17, color: players.yellow.pawn },
    { mark: 'drop', x: 43, y: 17, color: players.blue.pawn },
    { mark: 'diamond', x: 43, y: 43, color: players.red.pawn },
    { mark: 'clover', x: 17, y: 43, color: players.green.pawn },
  ] as const;
  return documentOf({
    name: 'rara tarvine',
    width: 60,
    height: 60,
    frames: 80,
    layers: places.map(({ mark, x, y, color }, index) => {
      // A mark takes 30 frames but the next starts after 16, so neighbours overlap. The last one
      // ends at 48 + 30 = 78, just before the end at 80.
      const start = index * 16;
      return {
        name: mark,
        at: [x, y],
        anchor: [12, 12],
        scale: keys([start, 84, easeInOut], [start + 12, 122, easeInOut], [start + 30, 84]),
        opacity: keys([start, 55, easeInOut], [start + 12, 100, easeInOut], [start + 30, 55]),
        shapes: [group([...MARK_OUTLINES[mark].map((outline) => path(outline)), fill(color)])],
      };
    }),
  });
}
