import { files } from './files';
import { readWhole } from './readWhole';
import type { StartTransfer } from './transferTypes';

/** Starts to download a URL to a path in the app's own files. */
export const startTransfer: StartTransfer = (url, path, { onBegin, onProgress } = {}) => {
  const control = new AbortController();
  const run = async () => {
    const response = await fetch(url, { signal: control.signal, cache: 'no-store' });
    onBegin?.();
    await files.write(path, await readWhole(response, onProgress));
    return response.status;
  };
  return { status: run(), stop: () => control.abort() };
};
