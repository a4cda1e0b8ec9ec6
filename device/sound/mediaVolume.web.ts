import { standIn } from '../phone/standIn';

/** A page can't know how loud the computer is. */
export async function getMediaVolume(): Promise<number | undefined> {
  return standIn.mediaVolume;
}
