import { profileImage } from '@app/assets/images';

/** Returns the URI of a bundled profile image, for the players of sample games. */
export function pictureOf(playerId: number): string {
  const picture = profileImage[playerId - 1];
  return typeof picture === 'object' && picture && 'uri' in picture ? (picture.uri ?? '') : '';
}
