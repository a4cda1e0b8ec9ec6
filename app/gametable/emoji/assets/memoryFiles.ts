/*
 * Keeps files in a map from full path to bytes, where folders are entries with a marker instead of
 * bytes. Reads share one lookup that throws for missing paths and folders, and listings are
 * derived from the path prefixes.
 */
import type { Files } from '@device/files/filesTypes';
import { md5 } from 'js-md5';

/** Replaces the phone's file system in tests. The files are only in memory. */
export function memoryFiles(): Files {
  const content = new Map<string, Uint8Array<ArrayBuffer> | 'folder'>();
  const bytes = (text: string | Uint8Array<ArrayBuffer>) =>
    typeof text === 'string' ? new TextEncoder().encode(text) : text;
  const read = (path: string) => {
    const file = content.get(path);
    if (!file || file === 'folder') {
      throw new Error(`There is no file ${path}`);
    }
    return file;
  };
  const files: Files = {
    documents: '/documents',
    exists: async (path) => content.has(path),
    makeFolder: async (path) => void content.set(path, 'folder'),
    async list(folder) {
      const names = [...content.keys()]
        .filter((path) => path.startsWith(`${folder}/`))
        .map((path) => path.slice(folder.length + 1));
      // Only the first part of each path counts, and a later entry replaces an earlier one: "in"
      // followed by "in/sm_b.webp" gives one entry, a folder.
      const entries = new Map(names.map((name) => [name.split('/')[0] ?? '', name.includes('/')]));
      return [...entries].map(([name, isFolder]) => ({ name, isFolder, modifiedAt: Date.now() }));
    },
    write: async (path, text) => void content.set(path, bytes(text)),
    // Rejects if the file doesn't exist yet, because the old text is read first.
    append: async (path, text) => files.write(path, (await files.readText(path)) + text),
    readText: async (path) => new TextDecoder().decode(read(path)),
    readBytes: async (path) => read(path),
    readBase64: async (path) => Buffer.from(read(path)).toString('base64'),
    uriOf: async (path) => `file://${path}`,
    md5: async (path) => md5(read(path)),
    freeSpace: async () => Number.POSITIVE_INFINITY,
    async remove(path) {
      for (const name of [...content.keys()]) {
        // The slash matters: removing "/documents/set1" must not touch "/documents/set1_1".
        if (name === path || name.startsWith(`${path}/`)) {
          content.delete(name);
        }
      }
    },
  };
  return files;
}
