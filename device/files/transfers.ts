// The newer interface doesn't tell the server's status.
import * as FileSystem from 'expo-file-system/legacy';
import type { StartTransfer } from './transferTypes';

/** Fetches a file from an address into one of the app's own. */
export const startTransfer: StartTransfer = (address, path, { onBegin, onProgress } = {}) => {
  let hasBegun = false;
  const job = FileSystem.createDownloadResumable(address, path, {}, (progress) => {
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
