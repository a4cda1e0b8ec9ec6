import { cacheDirectory, deleteAsync } from 'expo-file-system/legacy';

/** Where Android keeps the pictures that came from the network; iOS has them in a store of its own. */
const FOLDER = 'image_cache';

/**
 * Lets a picture come anew that was replaced under its old address. Those in memory went with the
 * last run of the app.
 */
export async function clearFastImageCache(): Promise<void> {
  // What can't be removed is only old.
  await deleteAsync(`${cacheDirectory}${FOLDER}`, { idempotent: true }).catch(() => {});
}
