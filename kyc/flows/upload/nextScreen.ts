import { documentOf } from '@kyc/engine/documents';
import type { SideOfDocument } from '@kyc/engine/interruptedUpload';
import { navigateToPreviewScreen, navigateToUploadScreen } from '@kyc/engine/sdkNavigation';
import type { PickedFile } from '@kyc/engine/types';
import { DocumentSide, PDF_FILE_TYPE } from '@kyc/engine/vocabulary';

/**
 * Opens the preview of a new file. PDFs can't be previewed, so for a document with two sides the
 * upload screen opens instead. A document with one side needs the preview screen even as a PDF,
 * because its details are read there.
 */
export function openNextScreen(
  { documentSide, ...documentParams }: SideOfDocument,
  file: PickedFile,
): void {
  const side = documentSide === DocumentSide.FRONT ? 'frontDocument' : 'backDocument';
  const document = { ...documentParams, [side]: file };
  if (file.type === PDF_FILE_TYPE && documentOf(documentParams.documentTypeString).isTwoSided) {
    navigateToUploadScreen({ ...document, isExtractionPerformed: false });
  } else {
    navigateToPreviewScreen({ ...document, documentSide });
  }
}
