import { fakeDevice } from '../phone/fakeDevice';

/** A page can't know how loud the computer is. */
export async function getMediaVolume(): Promise<number | undefined> {
  return fakeDevice.mediaVolume;
}
