import { type PictureLimits, sizeWithin } from './pictureLimits';

export type { PictureLimits } from './pictureLimits';

/**
 * Creates a copy of the picture within the limits and returns its URL. Rejects if the file is no
 * picture.
 */
export async function shrinkPicture(url: string, limits: PictureLimits): Promise<string> {
  const original = await createImageBitmap(await (await fetch(url)).blob());
  const { width, height } = sizeWithin(limits, original);
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  canvas.getContext('2d')?.drawImage(original, 0, 0, width, height);
  const copy = await new Promise<Blob | null>((resolve) =>
    canvas.toBlob(resolve, `image/${limits.format.toLowerCase()}`, limits.quality / 100),
  );
  if (!copy) {
    throw new Error('The picture could not be written');
  }
  return URL.createObjectURL(copy);
}
