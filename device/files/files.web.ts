/*
 * Keeps files in one IndexedDB object store that maps a full path to a Blob, or to a marker for a
 * folder. Each operation opens its own transaction through openObjectStore, over a connection that
 * all of them share. Folders are mostly a matter of key prefixes: listing and removing work on the
 * range of keys below a path.
 */
import { md5 } from 'js-md5';
import { fakeDevice } from '../phone/fakeDevice';
import type { Files } from './filesTypes';

const FOLDER = 'folder';
type Content = Blob | typeof FOLDER;

function resultOf<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/**
 * Holds the promise and not the finished connection, so that simultaneous first calls open the
 * database only once.
 */
let database: Promise<IDBDatabase> | undefined;

function open(): Promise<IDBDatabase> {
  const request = indexedDB.open('files', 1);
  // Runs only if the browser has no such database yet. The store has no key path, so put takes the
  // path as a separate key.
  request.onupgradeneeded = () => void request.result.createObjectStore('files');
  return resultOf(request);
}

async function openObjectStore(mode: IDBTransactionMode): Promise<IDBObjectStore> {
  database ??= open();
  return (await database).transaction('files', mode).objectStore('files');
}

async function find(path: string): Promise<Content | undefined> {
  return resultOf((await openObjectStore('readonly')).get(path));
}

async function put(path: string, content: Content): Promise<void> {
  await resultOf((await openObjectStore('readwrite')).put(content, path));
}

async function read(path: string): Promise<Blob> {
  const content = await find(path);
  if (!(content instanceof Blob)) {
    throw new Error(`There is no file ${path}`);
  }
  return content;
}

/**
 * Keys of everything in a folder: all paths that start with `folder/` ("0" is the character after "/").
 */
const below = (folder: string) => IDBKeyRange.bound(`${folder}/`, `${folder}0`, false, true);

/** Saves the app's files in the browser's IndexedDB, with their paths as keys. */
export const files: Files = {
  documents: '/documents',
  exists: async (path) => (await find(path)) !== undefined,
  makeFolder: (path) => put(path, FOLDER),
  async list(folder) {
    const paths = await resultOf((await openObjectStore('readonly')).getAllKeys(below(folder)));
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
  // A File carries the time of its creation, which list returns as modifiedAt.
  write: (path, content) => put(path, new File([content], path)),
  async append(path, text) {
    // Reads and writes in one transaction, so that two simultaneous calls don't overwrite each other.
    const objectStore = await openObjectStore('readwrite');
    // Only requests to this store may be awaited before the put: a transaction without pending
    // requests commits by itself, and the put would then fail.
    const before: Content | undefined = await resultOf(objectStore.get(path));
    await resultOf(
      objectStore.put(new Blob(before instanceof Blob ? [before, text] : [text]), path),
    );
  },
  readText: async (path) => (await read(path)).text(),
  readBytes: async (path) => new Uint8Array(await (await read(path)).arrayBuffer()),
  async readBase64(path) {
    let binary = '';
    // Converts byte by byte, because btoa takes one character per byte and a large file would be
    // too many arguments for a single call.
    for (const byte of await files.readBytes(path)) {
      binary += String.fromCharCode(byte);
    }
    return btoa(binary);
  },
  uriOf: async (path) => URL.createObjectURL(await read(path)),
  async remove(path) {
    const objectStore = await openObjectStore('readwrite');
    // Needs no await of its own: requests of one transaction run in order, so this one is finished
    // when the next one is.
    objectStore.delete(below(path));
    await resultOf(objectStore.delete(path));
  },
  md5: async (path) => md5(await files.readBytes(path)),
  // Browsers report only the storage that a page may use, not the free space of the device.
  freeSpace: async () => fakeDevice.freeSpace,
};
