import { md5 } from 'js-md5';
import { fakeDevice } from '../phone/fakeDevice';
import type { Files } from './filesTypes';

const FOLDER = 'folder';
type Content = Blob | typeof FOLDER;

function finished<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

let database: Promise<IDBDatabase> | undefined;

function open(): Promise<IDBDatabase> {
  const request = indexedDB.open('files', 1);
  request.onupgradeneeded = () => void request.result.createObjectStore('files');
  return finished(request);
}

async function table(mode: IDBTransactionMode): Promise<IDBObjectStore> {
  database ??= open();
  return (await database).transaction('files', mode).objectStore('files');
}

async function find(path: string): Promise<Content | undefined> {
  return finished((await table('readonly')).get(path));
}

async function put(path: string, content: Content): Promise<void> {
  await finished((await table('readwrite')).put(content, path));
}

async function read(path: string): Promise<Blob> {
  const content = await find(path);
  if (!(content instanceof Blob)) {
    throw new Error(`There is no file ${path}`);
  }
  return content;
}

/** Everything below a folder: paths that start with its name and a slash ("0" follows it). */
const below = (folder: string) => IDBKeyRange.bound(`${folder}/`, `${folder}0`, false, true);

export const files: Files = {
  documents: '/documents',
  exists: async (path) => (await find(path)) !== undefined,
  makeFolder: (path) => put(path, FOLDER),
  async list(folder) {
    const paths = await finished((await table('readonly')).getAllKeys(below(folder)));
    const names = paths.map((path) => String(path).slice(folder.length + 1));
    const entries = new Map(names.map((name) => [name.split('/')[0] ?? '', name.includes('/')]));
    return Promise.all(
      [...entries].map(async ([name, holdsMore]) => {
        const content = await find(`${folder}/${name}`);
        return {
          name,
          isFolder: holdsMore || content === FOLDER,
          modifiedAt: content instanceof File ? content.lastModified : 0,
        };
      }),
    );
  },
  write: (path, content) => put(path, new File([content], path)),
  async append(path, text) {
    // In one transaction, or of two lines written at once only the second would stay.
    const all = await table('readwrite');
    const before: Content | undefined = await finished(all.get(path));
    await finished(all.put(new Blob(before instanceof Blob ? [before, text] : [text]), path));
  },
  readText: async (path) => (await read(path)).text(),
  readBytes: async (path) => new Uint8Array(await (await read(path)).arrayBuffer()),
  async readBase64(path) {
    let binary = '';
    for (const byte of await files.readBytes(path)) {
      binary += String.fromCharCode(byte);
    }
    return btoa(binary);
  },
  uriOf: async (path) => URL.createObjectURL(await read(path)),
  async remove(path) {
    const all = await table('readwrite');
    all.delete(below(path));
    await finished(all.delete(path));
  },
  md5: async (path) => md5(await files.readBytes(path)),
  // What the browser tells is the share that it allows a page.
  freeSpace: async () => fakeDevice.freeSpace,
};
