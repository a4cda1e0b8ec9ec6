import sharp from 'sharp';
import { easeIn, easeInOut, easeOut, easeWithOvershoot, fill, group, keys, path } from '../lottie';
import type { Layer, Picture } from '../lottieDocument';
import { toPng } from '../png';
import { drawing } from '../svg';

/** Renders a drawing as a PNG image to embed in an animation. */
export async function renderImage(
  id: string,
  body: string,
  width: number,
  height: number,
  pixelsPerUnit: number,
): Promise<Picture> {
  const png = toPng(drawing(width, height, body), pixelsPerUnit);
  return {
    id,
    width: Math.round(width * pixelsPerUnit),
    height: Math.round(height * pixelsPerUnit),
    data: await sharp(png).png({ palette: true, effort: 10 }).toBuffer(),
  };
}

/** Like `renderImage`, but for drawings with soft edges. `pixels` is the width of the image. */
export async function renderSoftImage(
  id: string,
  body: string,
  width: number,
  height: number,
  pixels: number,
  format: 'webp' | 'png' = 'webp',
): Promise<Picture> {
  const scale = pixels / width;
  const png = sharp(toPng(drawing(width, height, body), scale));
  const file =
    format === 'webp'
      ? png.webp({ quality: 82, alphaQuality: 90, effort: 6 })
      : png.png({ palette: true, effort: 10 });
  return {
    id,
    width: pixels,
    height: Math.round(height * scale),
    data: await file.toBuffer(),
  };
}

/** Layer with an embedded image. Its position `at` is that of the image's centre. */
export const imageLayer = (picture: Picture, more: Omit<Layer, 'picture' | 'anchor'>): Layer => ({
  ...more,
  picture: picture.id,
  anchor: [picture.width / 2, picture.height / 2],
});

const SPARK =
  'M0 -12C.9 -4.4 4.4 -.9 12 0C4.400 .9 .9 4.4 0 12C-.9 4.4 -4.4 .9 -12 0C-4.4 -.9 -.9 -4.4 0 -12z';

/** A four-pointed star, 24 × 24, with its centre at (0, 0). */
export const spark = (color: string) => group([path(SPARK), fill(color)]);

/** A star that grows from nothing and shrinks again between two frames. */
export const twinkle = (
  at: readonly [number, number],
  size: number,
  from: number,
  to: number,
  color = '#FFF0B8',
): Layer => ({
  name: 'star',
  shapes: [spark(color)],
  from,
  to,
  at,
  scale: keys([from, 0, easeOut], [(from + to) / 2, (size / 24) * 100, easeIn], [to, 0]),
  turn: keys([from, -20, easeInOut], [to, 25]),
});

/** Scale that grows from 0 to a little more than `full` and then settles there. */
export const popping = (from: number, full = 100) =>
  keys([from, 0, easeWithOvershoot], [from + 18, full]);
