/**
 * Downloads the app package of the website build, and the published MD5 digest with which the
 * package is verified. All downloads of the package write to the same file, so only one can run at
 * a time: a download that the player starts replaces the running one, and a background download
 * doesn't start while another one is running.
 */

import { files } from '@device/files/files';
import { startTransfer } from '@device/files/transfers';
import type { Transfer, TransferHooks } from '@device/files/transferTypes';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { currentRoute } from '@platform/core/navigation';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { getApkDownloadPath, getApkHash } from '../constants';
import { trackUpdateInBothServices } from '../events';
import { checkSpaceWithToast } from './space';
import { is64bit, removeExistingFile, validateHash } from './verification';

/** Callbacks and URLs from the screen that starts a download. */
interface DownloadData {
  /** Called right before the download starts. */
  init: () => void;
  apkDownloadUrl64Bit: string;
  apkDownloadUrl32Bit: string;
  filePath: string;
  begin?: () => void;
  /** `progress` is a number as text, from "0.00" to "1.00". */
  updateProgress: (progress: string) => void;
  setJobId?: (job: { jobId: number }) => void;
  onDownloadSuccess: () => void;
  onDownloadFailure: (error: unknown) => void;
}

interface Job extends Transfer {
  jobId: number;
}

/** The running download of the package. */
let running: Job | undefined;
let jobCount = 0;

/**
 * Stops the running download, then downloads the package. Rejects unless the server replies with
 * status 200 and the file is complete.
 */
async function fetchPackage(
  url: string,
  hooks?: TransferHooks,
  onStart?: (job: Job) => void,
): Promise<void> {
  while (running) {
    running.stop();
    await running.status.catch(() => {});
  }
  jobCount += 1;
  const job: Job = { jobId: jobCount, ...startTransfer(url, getApkDownloadPath(), hooks) };
  running = job;
  onStart?.(job);
  try {
    const status = await job.status;
    if (status !== 200) {
      throw new Error(`App package download failed with status ${status}`);
    }
    void AsyncStorageProvider.setAPKDownloader(getDeviceInfo().appVersion);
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

/** Downloads the package for a screen that shows the progress. */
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

/** Downloads the package in the background, and calls `onReady` when it is complete and genuine. */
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

const DIGEST_TIMEOUT_MS = 20_000;

let digestCount = 0;

/**
 * Downloads the published digest of the package. Several screens may do this at the same time, or
 * while the installer verifies the package. So each download has a temporary file of its own, and
 * the old digest is replaced only by a complete one. Returns whether that succeeded. Never rejects:
 * after a failure or a timeout the old digest stays.
 */
export async function downloadHash(url: string, path: string = getApkHash()): Promise<boolean> {
  digestCount += 1;
  const temporary = `${path}.${digestCount}`;
  let isReplaced = false;
  try {
    const transfer = startTransfer(url, temporary);
    const timer = setTimeout(transfer.stop, DIGEST_TIMEOUT_MS);
    const status = await transfer.status.finally(() => clearTimeout(timer));
    if (status !== 200) {
      throw new Error(`Digest download failed with status ${status}`);
    }
    await files.write(path, await files.readText(temporary));
    isReplaced = true;
    trackUpdateInBothServices('AUTO_DOWNLOAD_HASH_SUCCESS', { url, path });
  } catch (error) {
    trackUpdateInBothServices('AUTO_DOWNLOAD_HASH_FAILED', { url, error });
  }
  await removeExistingFile(temporary).catch(() => {});
  return isReplaced;
}
