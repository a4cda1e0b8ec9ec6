import { profileImage } from '@app/assets/images';

/**
 * Returns the URI of a profile image, for the players of sample games. Only browsers have one: on
 * phones, `require` returns a number, and the result is empty.
 */
export function pictureOf(playerId: number): string {
  const picture = profileImage[playerId - 1];
  return typeof picture === 'object' && picture && 'uri' in picture ? (picture.uri ?? '') : '';
}
