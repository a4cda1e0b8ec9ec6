import { fetchFile } from './fetchFile';
import { files } from './files';

const DOWNLOAD_TIMEOUT_MS = 300_000;

/**
 * In a folder of the app's own: writing into the one that the phone shows its user takes native code
 * of ours, which is not written yet.
 */
const pathOf = (name: string) => `${files.documents}/${name}`;

export function isDownloaded(name: string): Promise<boolean> {
  return files.exists(pathOf(name));
}

/** Answers the server's status. Only a file that came with 200 stays. */
export function download(address: string, name: string): Promise<number> {
  return fetchFile(address, pathOf(name), DOWNLOAD_TIMEOUT_MS);
}
