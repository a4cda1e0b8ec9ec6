import { files } from './files';
import { readWhole } from './readWhole';
import type { StartTransfer } from './transferTypes';

/** Fetches a file from an address into one of the app's own. */
export const startTransfer: StartTransfer = (address, path, { onBegin, onProgress } = {}) => {
  const control = new AbortController();
  const run = async () => {
    const response = await fetch(address, { signal: control.signal, cache: 'no-store' });
    onBegin?.();
    await files.write(path, await readWhole(response, onProgress));
    return response.status;
  };
  return { status: run(), stop: () => control.abort() };
};
