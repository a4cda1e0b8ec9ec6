import { Asset } from 'expo-asset';

/** Brings pictures of the app to the device, for moments when they can't be fetched. */
export async function fetchPictures(pictures: readonly unknown[]): Promise<void> {
  await Asset.loadAsync(pictures as number[]);
}
