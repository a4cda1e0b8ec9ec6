import { fetchFile } from './fetchFile';
import { files } from './files';

const DOWNLOAD_TIMEOUT_MS = 300_000;

/**
 * Path in the app's own folder. Saving to the phone's public Downloads folder needs native code, which
 * is not written yet.
 */
const pathOf = (name: string) => `${files.documents}/${name}`;

export function isDownloaded(name: string): Promise<boolean> {
  return files.exists(pathOf(name));
}

/** Downloads a file and returns the HTTP status. The file is kept only if the status is 200. */
export function download(url: string, name: string): Promise<number> {
  return fetchFile(url, pathOf(name), DOWNLOAD_TIMEOUT_MS);
}
