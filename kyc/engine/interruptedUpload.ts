import { discardLeftovers } from '@device/files/discardFile';
import { keyValueStore, nullOnFailure } from '@device/store/storage';
import type { DocumentParams } from './sdkNavigation';
import type { DocumentSide } from './vocabulary';

/**
 * On phones with little memory, Android may close the app while the camera is open. The camera still
 * saves its photo in the app's cache, but the app has forgotten the document.
 * - Before the camera opens, the app stores the document, with the file of its other side.
 * - The next start of the app usually deletes all pictures that an earlier run has left in the
 *   cache. It keeps them while an upload is stored, but only for an hour.
 * - If the user opens the upload dialog of this document again, he continues with the photo
 *   (flows/upload/recoverUpload.ts).
 * - A sign-out deletes the stored upload and the pictures.
 */
const KEY = 'kyc-interrupted-upload';
const MAX_AGE_MS = 3_600_000;

export interface SideOfDocument extends DocumentParams {
  documentTypeString: string;
  documentSide: DocumentSide;
}

export interface StoredUpload {
  document: SideOfDocument;
  /** Milliseconds since 1970. */
  startedAt: number;
}

/** An upload that this run of the app has stored isn't interrupted. */
let isRunning = false;

/** Stores the document until `forgetUpload` is called. */
export function rememberUpload(document: SideOfDocument): void {
  isRunning = true;
  const upload: StoredUpload = { document, startedAt: Date.now() };
  void nullOnFailure(() => keyValueStore.set(KEY, JSON.stringify(upload)));
}

export function forgetUpload(): void {
  isRunning = false;
  void nullOnFailure(() => keyValueStore.remove([KEY]));
}

/** Returns the upload that was interrupted within the last hour, if any. */
export const loadInterruptedUpload = async (): Promise<StoredUpload | undefined> =>
  isRunning ? undefined : loadUpload();

async function loadUpload(): Promise<StoredUpload | undefined> {
  const text = await nullOnFailure(() => keyValueStore.get(KEY));
  const upload = text ? (JSON.parse(text) as StoredUpload) : undefined;
  // The phone's clock may have been corrected in either direction.
  return upload && Math.abs(Date.now() - upload.startedAt) < MAX_AGE_MS ? upload : undefined;
}

/**
 * Deletes the pictures of documents that an earlier run of the app has left, unless an interrupted
 * upload needs them.
 */
export async function discardOldPictures(): Promise<void> {
  if (!(await loadUpload())) {
    discardLeftovers();
  }
}
