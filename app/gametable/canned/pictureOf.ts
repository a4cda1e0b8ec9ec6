import { profileImage } from '@app/assets/images';

/** The address of a face that comes with the app, for players whom no server knows. */
export function pictureOf(playerId: number): string {
  const picture = profileImage[playerId - 1];
  return typeof picture === 'object' && picture && 'uri' in picture ? (picture.uri ?? '') : '';
}
