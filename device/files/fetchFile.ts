// The newer interface doesn't tell the server's status.
import * as FileSystem from 'expo-file-system/legacy';

/**
 * Fetches into a file and answers the server's status. Only what came whole, and with 200, takes
 * the place of the file; a call that takes longer than `timeout` fails.
 */
export async function fetchFile(address: string, path: string, timeout: number): Promise<number> {
  const part = `${path}.part`;
  const download = FileSystem.createDownloadResumable(address, part);
  const limit = setTimeout(() => download.cancelAsync().catch(() => {}), timeout);
  try {
    const reply = await download.downloadAsync();
    if (!reply) {
      throw new Error(`${address} did not come in time`);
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
