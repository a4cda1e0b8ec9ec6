import { files } from './files';

/**
 * Fetches into a file and answers the server's status. Only what came whole, and with 200, takes
 * the place of the file; a call that takes longer than `timeout` fails.
 */
export async function fetchFile(address: string, path: string, timeout: number): Promise<number> {
  const reply = await fetch(address, { signal: AbortSignal.timeout(timeout) });
  if (reply.status === 200) {
    await files.write(path, new Uint8Array(await reply.arrayBuffer()));
  }
  return reply.status;
}
