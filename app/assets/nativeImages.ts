import { isIos } from '@device/phone/platform';

/**
 * Image with the URI of a native resource of the installed app. The resource doesn't exist: the
 * `Image` component shows the file of the same name in `nativeImageFiles.ts`, which is part of the
 * bundle.
 */
export interface NativeImageSource {
  uri: string;
  isNativeImage: true;
}

const PACKAGE_FOLDER = 'asset:/custom/';

export function getNativeAssetSource(name: string): NativeImageSource {
  if (name.endsWith('.webp')) {
    return { uri: isIos() ? name : `${PACKAGE_FOLDER}${name}`, isNativeImage: true };
  }
  return { uri: name.replace(/\.png$/, ''), isNativeImage: true };
}

/** Returns the image's name without folder and file extension. */
export const nativeImageName = ({ uri }: NativeImageSource): string =>
  uri.replace(PACKAGE_FOLDER, '').replace(/\.webp$/, '');
