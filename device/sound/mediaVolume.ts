/** How loud the phone plays media, from 0 to 1. No module for it is in the app yet: unknown. */
export async function getMediaVolume(): Promise<number | undefined> {
  return undefined;
}
