import { files } from '@device/files/files';
import type { SideOfDocument, StoredUpload } from '@kyc/engine/interruptedUpload';
import type { DocumentParams } from '@kyc/engine/sdkNavigation';
import type { PickedFile } from '@kyc/engine/types';
import { addDocumentCopy } from './documentCopies';
import { recoverDocumentFile } from './pickDocumentFile';

interface RecoveredUpload {
  document: SideOfDocument;
  file: PickedFile;
}

/**
 * Returns the photo of an interrupted upload, or undefined if the camera has saved none. The photo
 * may show the other side than the one that the user wants to add now.
 */
export async function recoverUpload(
  { document: stored, startedAt }: StoredUpload,
  document: SideOfDocument,
): Promise<RecoveredUpload | undefined> {
  const file = await recoverDocumentFile(startedAt);
  if (!file) {
    return undefined;
  }
  const { documentSide } = stored;
  return { document: { ...document, ...(await remainingSides(stored)), documentSide }, file };
}

/**
 * Returns the stored sides whose files still exist. Android may have deleted them to free storage,
 * and then the upload screen asks for them again.
 */
async function remainingSides(stored: SideOfDocument): Promise<DocumentParams> {
  const sides: DocumentParams = {};
  for (const side of ['frontDocument', 'backDocument'] as const) {
    const file = stored[side];
    if (file && (await files.exists(file.uri))) {
      addDocumentCopy(file.uri);
      sides[side] = file;
    }
  }
  return sides;
}
