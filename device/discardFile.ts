import { File, Paths } from 'expo-file-system';

/** Removes a copy that the app has made of a file of the user's; his own files stay. */
export function discardFile(address: string): void {
  if (!address.startsWith(Paths.cache.uri)) {
    return;
  }
  try {
    new File(address).delete();
  } catch {
    // Gone already.
  }
}
