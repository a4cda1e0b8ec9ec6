import { download, isDownloaded } from '@device/downloads';
import { textsOf } from '@platform/config/languages';

const text = textsOf('myTransactions');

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
  try {
    const isTaken = await isDownloaded(`${fileName}.pdf`);
    const name = isTaken ? `${fileName}_${Date.now()}.pdf` : `${fileName}.pdf`;
    report.beginCallBack?.();
    const status = await download(url, name);
    if (status === 200) {
      report.successCallBack?.();
    } else if (status === 404) {
      report.fileNotFoundCallBack?.(text('fileNotFound'));
    } else {
      report.errorCallBack?.(text('fileDownloadError'));
    }
  } catch {
    report.errorCallBack?.(text('fileDownloadError'));
  }
}
