import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { type PictureLimits, sizeWithin } from './pictureLimits';

export type { PictureLimits } from './pictureLimits';

const FORMATS: Readonly<Record<string, SaveFormat | undefined>> = SaveFormat;

/**
 * Saves a copy of the picture within the limits and returns its URI. Rejects if the file is no picture.
 */
export async function shrinkPicture(source: string, limits: PictureLimits): Promise<string> {
  const context = ImageManipulator.manipulate(source);
  const original = await context.renderAsync();
  const copy = await context.resize(sizeWithin(limits, original)).renderAsync();
  const { uri } = await copy.saveAsync({
    format: FORMATS[limits.format],
    compress: limits.quality / 100,
  });
  // Frees the memory at once, because photos need much of it.
  for (const object of [context, original, copy]) {
    object.release();
  }
  return uri;
}
