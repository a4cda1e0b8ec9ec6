/*
 * Follows names with `.webp`, `.png` and no extension to their URI and back to the bare name,
 * which must have a file. The `.webp` row expects a platform other than iOS.
 */
import { nativePictures } from './nativeImageFiles';
import { getNativeAssetSource, nativeImageName } from './nativeImages';

test.each([
  ['settings.webp', 'asset:/custom/settings.webp', 'settings'],
  ['close.png', 'close', 'close'],
  ['pawn_red', 'pawn_red', 'pawn_red'],
  ['volume_off', 'volume_off', 'volume_off'],
])('the native image %s has the URI %s and a file', (name, uri, bareName) => {
  const source = getNativeAssetSource(name);
  expect(source).toEqual({ uri, isNativeImage: true });
  expect(nativePictures[nativeImageName(source)]).toBeDefined();
  expect(nativeImageName(source)).toBe(bareName);
});
