import { download, isDownloaded } from '@device/files/downloads';
import { myTransactions } from '@platform/core/texts/myTransactions';

interface PdfDownload {
  /** Without its ending. */
  fileName: string;
  url: string;
  beginCallBack?: () => void;
  successCallBack?: () => void;
  fileNotFoundCallBack?: (message: string) => void;
  errorCallBack?: (message: string) => void;
}

/** Saves a PDF among the phone's downloads, beside an older one of the same name. */
export async function downloadFile({ fileName, url, ...report }: PdfDownload): Promise<void> {
  let status: number | undefined;
  try {
    const isTaken = await isDownloaded(`${fileName}.pdf`);
    const name = isTaken ? `${fileName}_${Date.now()}.pdf` : `${fileName}.pdf`;
    report.beginCallBack?.();
    status = await download(url, name);
  } catch {
    // There is no status: the download has failed.
  }
  if (status === 200) {
    report.successCallBack?.();
  } else if (status === 404) {
    report.fileNotFoundCallBack?.(myTransactions.fileNotFound);
  } else {
    report.errorCallBack?.(myTransactions.fileDownloadError);
  }
}
