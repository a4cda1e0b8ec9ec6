// The module's newer API doesn't report the HTTP status.
import * as FileSystem from 'expo-file-system/legacy';

/**
 * Downloads a URL to `path` and returns the HTTP status. An existing file is replaced only after a
 * complete download with status 200. Rejects if the download takes longer than `timeout` milliseconds.
 */
export async function fetchFile(url: string, path: string, timeout: number): Promise<number> {
  const part = `${path}.part`;
  const download = FileSystem.createDownloadResumable(url, part);
  const limit = setTimeout(() => download.cancelAsync().catch(() => {}), timeout);
  try {
    const reply = await download.downloadAsync();
    if (!reply) {
      throw new Error(`Download timed out: ${url}`);
    }
    if (reply.status === 200) {
      await FileSystem.deleteAsync(path, { idempotent: true });
      await FileSystem.moveAsync({ from: part, to: path });
    }
    return reply.status;
  } finally {
    clearTimeout(limit);
    await FileSystem.deleteAsync(part, { idempotent: true });
  }
}
