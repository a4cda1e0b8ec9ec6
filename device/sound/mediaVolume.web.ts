import { fakeDevice } from '../phone/fakeDevice';

/** Returns the volume of the simulated phone, because a page can't read the computer's volume. */
export async function getMediaVolume(): Promise<number | undefined> {
  return fakeDevice.mediaVolume;
}
