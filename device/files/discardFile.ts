import { Directory, File, Paths } from 'expo-file-system';

/** Cache folders in which `filePicker` and `shrinkPicture` create copies of the user's files. */
const COPY_FOLDERS = ['ImagePicker', 'DocumentPicker', 'ImageManipulator'];

/** Deletes the copies that remain if the app was killed before it could delete them. */
export function discardLeftovers(): void {
  for (const name of COPY_FOLDERS) {
    try {
      new Directory(Paths.cache, name).delete();
    } catch {
      // The folder doesn't exist.
    }
  }
}

/** Deletes a copy in the app's cache. Does nothing for other URIs: they are the user's own files. */
export function discardFile(uri: string): void {
  if (!uri.startsWith(Paths.cache.uri)) {
    return;
  }
  try {
    new File(uri).delete();
  } catch {
    // The file is already deleted.
  }
}
