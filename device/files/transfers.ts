// The module's newer API doesn't report the HTTP status.
import * as FileSystem from 'expo-file-system/legacy';
import type { StartTransfer } from './transferTypes';

/** Starts to download a URL to a path in the app's own files. */
export const startTransfer: StartTransfer = (url, path, { onBegin, onProgress } = {}) => {
  let hasBegun = false;
  const job = FileSystem.createDownloadResumable(url, path, {}, (progress) => {
    if (!hasBegun) {
      hasBegun = true;
      onBegin?.();
    }
    onProgress?.(progress.totalBytesWritten, progress.totalBytesExpectedToWrite);
  });
  return {
    status: job.downloadAsync().then((result) => {
      if (!result) {
        throw new Error('The transfer was stopped');
      }
      return result.status;
    }),
    stop: () => void job.cancelAsync().catch(() => {}),
  };
};
