import { documentOf } from '@kyc/engine/documents';
import {
  type DocumentParams,
  navigateToPreviewScreen,
  navigateToUploadScreen,
} from '@kyc/engine/sdkNavigation';
import type { PickedFile } from '@kyc/engine/types';
import { DocumentSide, PDF_FILE_TYPE } from '@kyc/engine/vocabulary';

export interface SideOfDocument extends DocumentParams {
  documentTypeString: string;
  documentSide: DocumentSide;
}

/**
 * Most files are looked at first. A PDF shows nothing to look at, but there a document of one side is
 * read.
 */
export function openNextScreen({ documentSide, ...held }: SideOfDocument, file: PickedFile): void {
  const side = documentSide === DocumentSide.FRONT ? 'frontDocument' : 'backDocument';
  const document = { ...held, [side]: file };
  if (file.type === PDF_FILE_TYPE && documentOf(held.documentTypeString).isTwoSided) {
    navigateToUploadScreen({ ...document, isExtractionPerformed: false });
  } else {
    navigateToPreviewScreen({ ...document, documentSide });
  }
}
