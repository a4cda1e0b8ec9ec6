import { cacheDirectory, deleteAsync } from 'expo-file-system/legacy';

/** Folder in which Android caches downloaded pictures. iOS uses another one, which isn't cleared. */
const FOLDER = 'image_cache';

/**
 * Deletes the cached pictures, so that pictures which were replaced under the same URL are downloaded
 * again. Call it when the app starts, while no pictures are in memory.
 */
export async function clearFastImageCache(): Promise<void> {
  // If this fails, the app only shows old pictures.
  await deleteAsync(`${cacheDirectory}${FOLDER}`, { idempotent: true }).catch(() => {});
}
