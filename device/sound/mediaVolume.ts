/**
 * Returns the phone's media volume from 0 to 1. Always undefined for now, because the app has no module
 * that can read it.
 */
export async function getMediaVolume(): Promise<number | undefined> {
  return undefined;
}
