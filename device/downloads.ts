// The newer interface doesn't tell the server's status.
import * as FileSystem from 'expo-file-system/legacy';

function pathOf(fileName: string): string {
  return `${FileSystem.documentDirectory}${fileName}`;
}

export async function isDownloaded(fileName: string): Promise<boolean> {
  return (await FileSystem.getInfoAsync(pathOf(fileName))).exists;
}

/** Answers the server's status. Only a file that came with 200 stays. */
export async function download(address: string, fileName: string): Promise<number> {
  const { status } = await FileSystem.downloadAsync(address, pathOf(fileName));
  if (status !== 200) {
    await FileSystem.deleteAsync(pathOf(fileName), { idempotent: true });
  }
  return status;
}
