import { Asset } from 'expo-asset';

/** Loads pictures of the app in advance, so that they can be shown without a connection. */
export async function preloadPictures(pictures: readonly unknown[]): Promise<void> {
  await Asset.loadAsync(pictures as number[]);
}
