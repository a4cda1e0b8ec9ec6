import { startTransfer } from '@device/files/transfers';
import type { Transfer, TransferHooks } from '@device/files/transferTypes';
import { currentRoute } from '@platform/core/navigation';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { getApkDownloadPath, getApkHash } from '../constants';
import { trackUpdateInBothServices } from '../events';
import { checkSpaceWithToast } from './space';
import { is64bit, removeExistingFile, validateHash } from './verification';

/** What a screen wants to hear of the download that it started. */
interface DownloadData {
  /** It is about to start. */
  init: () => void;
  apkDownloadUrl64Bit: string;
  apkDownloadUrl32Bit: string;
  filePath: string;
  begin?: () => void;
  /** From "0.00" to "1.00". */
  updateProgress: (progress: string) => void;
  setJobId?: (job: { jobId: number }) => void;
  onDownloadSuccess: () => void;
  onDownloadFailure: (error: unknown) => void;
}

interface Job extends Transfer {
  jobId: number;
}

/** Two at once would mix their bytes in the one file. */
let running: Job | undefined;
let jobs = 0;

/** Ends what runs already; only a whole file with status 200 counts. */
async function fetchPackage(
  address: string,
  hooks?: TransferHooks,
  onStart?: (job: Job) => void,
): Promise<void> {
  while (running) {
    running.stop();
    await running.status.catch(() => {});
  }
  jobs += 1;
  const job: Job = { jobId: jobs, ...startTransfer(address, getApkDownloadPath(), hooks) };
  running = job;
  onStart?.(job);
  try {
    const status = await job.status;
    if (status !== 200) {
      throw new Error(`The package came with status ${status}`);
    }
  } finally {
    if (running === job) {
      running = undefined;
    }
  }
}

export function stopFileDownload(jobId?: number): void {
  if (running?.jobId === jobId) {
    running?.stop();
  }
  trackUpdateInBothServices('DOWNLOAD_APK_STOPPED');
}

/** In front of the player, who sees the progress. */
export async function initAppDownload(download_data: DownloadData): Promise<void> {
  if (!(await checkSpaceWithToast())) {
    return;
  }
  trackUpdateInBothServices('DOWNLOAD_APK_INITIATE', { download_data });
  download_data.init();
  const { apkDownloadUrl64Bit, apkDownloadUrl32Bit, begin, updateProgress } = download_data;
  let percent = -1;
  const onProgress = (written: number, total: number) => {
    const now = Math.floor((written / total) * 100);
    if (total > 0 && now > percent) {
      percent = now;
      updateProgress((now / 100).toFixed(2));
    }
  };
  try {
    await fetchPackage(
      (await is64bit()) ? apkDownloadUrl64Bit : apkDownloadUrl32Bit,
      { onBegin: begin, onProgress },
      download_data.setJobId,
    );
  } catch (error) {
    download_data.onDownloadFailure(error);
    trackUpdateInBothServices('DOWNLOAD_APK_FAILED', { download_data, error });
    return;
  }
  download_data.onDownloadSuccess();
  trackUpdateInBothServices('DOWNLOAD_APK_SUCCESS', { download_data });
}

/** Unseen, while the player does something else; he hears of it when the package is whole. */
export async function downloadApk(url: string, onReady: (path: string) => void): Promise<void> {
  const path = getApkDownloadPath();
  if (running) {
    return;
  }
  try {
    await removeExistingFile(path);
    await AsyncStorageProvider.setbackgroundDownloadedVersion('0');
    await AsyncStorageProvider.setAPKProgress(true);
    await AsyncStorageProvider.setAPKInstallStatus(false);
    await fetchPackage(url);
  } catch (error) {
    await AsyncStorageProvider.setDefaultUpdateStatus();
    trackUpdateInBothServices('AUTO_DOWNLOAD_APK_FAILED', { url, error });
    return;
  }
  trackUpdateInBothServices('AUTO_DOWNLOAD_APK_SUCCESS', {
    url,
    path,
    currentRoute: currentRoute(),
  });
  await AsyncStorageProvider.setAPKProgress(false);
  await AsyncStorageProvider.setAPKDownloadStatus(true);
  if (await validateHash()) {
    onReady(path);
  }
}

/** Settles when the published digest is here, or can't be had. */
export async function downloadHash(url: string, path: string = getApkHash()): Promise<void> {
  try {
    await removeExistingFile(path);
    const status = await startTransfer(url, path).status;
    if (status !== 200) {
      // The text of an error page is no digest.
      await removeExistingFile(path);
      throw new Error(`The digest came with status ${status}`);
    }
    trackUpdateInBothServices('AUTO_DOWNLOAD_HASH_SUCCESS', { url, path });
  } catch (error) {
    trackUpdateInBothServices('AUTO_DOWNLOAD_HASH_FAILED', { url, error });
  }
}
