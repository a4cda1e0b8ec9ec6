import sharp from 'sharp';
import { arriving, fill, group, keys, leaving, path, springing, swinging } from '../lottie';
import type { Layer, Picture } from '../lottieDocument';
import { toPng } from '../png';
import { drawing } from '../svg';

/** A drawn piece as a picture that an animation carries along. */
export async function carried(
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

/** The same with soft edges, packed as WebP unless said otherwise. `pixels` is how wide it is. */
export async function carriedSoft(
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

/** Places a carried picture by its middle. */
export const shown = (picture: Picture, more: Omit<Layer, 'picture' | 'anchor'>): Layer => ({
  ...more,
  picture: picture.id,
  anchor: [picture.width / 2, picture.height / 2],
});

const SPARK =
  'M0 -12C.9 -4.4 4.4 -.9 12 0C4.400 .9 .9 4.4 0 12C-.9 4.4 -4.4 .9 -12 0C-4.4 -.9 -.9 -4.4 0 -12z';

/** A four-pointed star around its own middle, 24 wide. */
export const spark = (color: string) => group([path(SPARK), fill(color)]);

/** A star that lights up and goes out once between two frames. */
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
  scale: keys([from, 0, arriving], [(from + to) / 2, (size / 24) * 100, leaving], [to, 0]),
  turn: keys([from, -20, swinging], [to, 25]),
});

/** Comes up from nothing, a little too far, and settles. */
export const popping = (from: number, full = 100) => keys([from, 0, springing], [from + 18, full]);
