import { download, isDownloaded } from '@device/files/downloads';
import { myTransactions } from '@platform/core/texts/myTransactions';

interface PdfDownload {
  /** File name without ".pdf". */
  fileName: string;
  url: string;
  beginCallBack?: () => void;
  successCallBack?: () => void;
  fileNotFoundCallBack?: (message: string) => void;
  errorCallBack?: (message: string) => void;
}

/**
 * Saves a PDF in the phone's downloads. If a file of this name exists, the new one gets the time
 * added to its name.
 */
export async function downloadFile({ fileName, url, ...callbacks }: PdfDownload): Promise<void> {
  let status: number | undefined;
  try {
    const isTaken = await isDownloaded(`${fileName}.pdf`);
    const name = isTaken ? `${fileName}_${Date.now()}.pdf` : `${fileName}.pdf`;
    callbacks.beginCallBack?.();
    status = await download(url, name);
  } catch {
    // Without a status, `errorCallBack` is called below.
  }
  if (status === 200) {
    callbacks.successCallBack?.();
  } else if (status === 404) {
    callbacks.fileNotFoundCallBack?.(myTransactions.fileNotFound);
  } else {
    callbacks.errorCallBack?.(myTransactions.fileDownloadError);
  }
}
