import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { type PictureLimits, sizeWithin } from './pictureLimits';

export type { PictureLimits } from './pictureLimits';

const FORMATS: Readonly<Record<string, SaveFormat | undefined>> = SaveFormat;

/** Writes a copy that keeps to the limits and answers its address; fails for what is no picture. */
export async function shrinkPicture(address: string, limits: PictureLimits): Promise<string> {
  const context = ImageManipulator.manipulate(address);
  const original = await context.renderAsync();
  const copy = await context.resize(sizeWithin(limits, original)).renderAsync();
  const { uri } = await copy.saveAsync({
    format: FORMATS[limits.format],
    compress: limits.quality / 100,
  });
  // A photo takes much memory until it is let go.
  for (const held of [context, original, copy]) {
    held.release();
  }
  return uri;
}
