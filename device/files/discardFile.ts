import { Directory, File, Paths } from 'expo-file-system';

/** Where `filePicker` and `shrinkPicture` leave their copies. */
const COPIES = ['ImagePicker', 'DocumentPicker', 'ImageManipulator'];

/** Removes all such copies: an app that was killed had no time for it. */
export function discardLeftovers(): void {
  for (const name of COPIES) {
    try {
      new Directory(Paths.cache, name).delete();
    } catch {
      // There are none.
    }
  }
}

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
