import { discardFile } from '@device/files/discardFile';

/**
 * Deletes the app's copies of the user's documents as soon as no open screen shows or sends them.
 */

/** URIs of the copies. */
const copies = new Set<string>();
/** Number of open screens that need the copies. */
let screenCount = 0;

export const addDocumentCopy = (uri: string) => copies.add(uri);

/**
 * Keeps all copies until the returned function is called. When no screen needs them any more, they
 * are deleted.
 */
export function keepDocumentCopies(): () => void {
  screenCount += 1;
  return () => {
    screenCount -= 1;
    discardUnusedCopies();
  };
}

/** Deletes all copies, unless an open screen needs them. */
export function discardUnusedCopies(): void {
  if (screenCount === 0) {
    copies.forEach(discardFile);
    copies.clear();
  }
}
