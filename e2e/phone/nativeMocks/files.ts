import { send } from './http';

/** A file system in memory, which `expo-file-system` provides for tests. */
const fileSystem = require('../../../node_modules/expo-file-system/mocks/FileSystem');

const { FileSystemFile, FileSystemDirectory } = fileSystem;

export const fileSystemModule = fileSystem;

export const resetFiles = (): void => fileSystem.__resetMockFileSystem();

/** Times of the files in milliseconds since 1970. `expo-file-system` only numbers its changes. */
const times = new Map<string, number>();

Object.defineProperty(FileSystemFile.prototype, 'modificationTime', {
  get() {
    return times.get(this.uri) ?? 0;
  },
});

/** Creates a file in the cache folder, and returns its URI. */
export function newFile(path: string, content: Uint8Array): string {
  const file = new FileSystemFile(`${fileSystem.cacheDirectory}${path}`);
  file.create({ intermediates: true, overwrite: true });
  file.write(content);
  times.set(file.uri, Date.now());
  return file.uri;
}

/** Throws if the file doesn't exist. */
export const readFile = (uri: string): Uint8Array => new FileSystemFile(uri).bytesSync();

export const deleteFile = (uri: string): void => new FileSystemFile(uri).delete();

/** Behaves like `FileSystemLegacyModule.kt`: writing to a folder that doesn't exist fails. */
export const oldFileSystemModule = {
  documentDirectory: fileSystem.documentDirectory,
  cacheDirectory: fileSystem.cacheDirectory,
  async downloadResumableStartAsync(url: string, uri: string) {
    const { status, headers, body } = await send(url, {}, true).reply;
    new FileSystemFile(uri).write(body);
    return { uri, status, headers };
  },
  async deleteAsync(uri: string, { idempotent }: { idempotent?: boolean }) {
    const { exists, isDirectory } = fileSystem.info(uri);
    if (exists || !idempotent) {
      (isDirectory ? new FileSystemDirectory(uri) : new FileSystemFile(uri)).delete();
    }
  },
  async moveAsync({ from, to }: { from: string; to: string }) {
    new FileSystemFile(from).moveSync(new FileSystemFile(to), { overwrite: true });
  },
};
