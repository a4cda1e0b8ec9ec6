import { isIos } from '@device/phone/platform';

/** A picture that an installed app would carry among its native resources, known by name. */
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

/** The bare name behind a native picture's address. */
export const nativeImageName = ({ uri }: NativeImageSource): string =>
  uri.replace(PACKAGE_FOLDER, '').replace(/\.webp$/, '');
