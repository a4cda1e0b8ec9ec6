import { keyValueStore, nullOnFailure } from '@device/store/storage';
import type { PickedFile } from '@kyc/engine/types';
import { addDocumentCopy } from './documentCopies';
import type { SideOfDocument } from './nextScreen';
import { recoverDocumentFile } from './pickDocumentFile';

/**
 * On phones with little memory, Android may close the app while the camera is open. Android keeps
 * the photo, but the app has forgotten its document. So the document is stored before the camera
 * opens, with the file of its other side. If the user opens the upload dialog of this document
 * again, he continues with the photo.
 */
const KEY = 'kyc-interrupted-upload';

/** Stores the document until the returned function is called. */
export function rememberUpload(document: SideOfDocument): () => void {
  void nullOnFailure(() => keyValueStore.set(KEY, JSON.stringify(document)));
  return () => void nullOnFailure(() => keyValueStore.remove([KEY]));
}

interface RecoveredUpload {
  document: SideOfDocument;
  file: PickedFile;
}

/**
 * Returns the interrupted upload of the given document, and forgets it. The photo may show the
 * other side than the one that the user wants to add now.
 */
export async function recoverUpload(
  document: SideOfDocument,
): Promise<RecoveredUpload | undefined> {
  const text = await nullOnFailure(() => keyValueStore.get(KEY));
  const stored = text ? (JSON.parse(text) as SideOfDocument) : undefined;
  if (stored?.documentTypeString !== document.documentTypeString) {
    return undefined;
  }
  void nullOnFailure(() => keyValueStore.remove([KEY]));
  const file = await recoverDocumentFile();
  if (!file) {
    return undefined;
  }
  const { documentSide, frontDocument, backDocument } = stored;
  for (const side of [frontDocument, backDocument]) {
    if (side) {
      addDocumentCopy(side.uri);
    }
  }
  return { document: { ...document, documentSide, frontDocument, backDocument }, file };
}
