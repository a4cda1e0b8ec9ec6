import { type PictureLimits, sizeWithin } from './pictureLimits';

export type { PictureLimits } from './pictureLimits';

/** Makes a copy that keeps to the limits and answers its address; fails for what is no picture. */
export async function shrinkPicture(address: string, limits: PictureLimits): Promise<string> {
  const original = await createImageBitmap(await (await fetch(address)).blob());
  const { width, height } = sizeWithin(limits, original);
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  canvas.getContext('2d')?.drawImage(original, 0, 0, width, height);
  const copy = await new Promise<Blob | null>((done) =>
    canvas.toBlob(done, `image/${limits.format.toLowerCase()}`, limits.quality / 100),
  );
  if (!copy) {
    throw new Error('The picture could not be written');
  }
  return URL.createObjectURL(copy);
}
