import { files } from './files';

/**
 * Downloads a URL to `path` and returns the HTTP status. An existing file is replaced only after a
 * complete download with status 200. Rejects if the download takes longer than `timeout` milliseconds.
 */
export async function fetchFile(url: string, path: string, timeout: number): Promise<number> {
  const reply = await fetch(url, { signal: AbortSignal.timeout(timeout) });
  if (reply.status === 200) {
    await files.write(path, new Uint8Array(await reply.arrayBuffer()));
  }
  return reply.status;
}
