import { Directory, File, Paths } from 'expo-file-system';
import { getInfoAsync } from 'expo-file-system/legacy';
import type { Files } from './filesTypes';

/** Of a file or a folder. It takes whole addresses only, with "%20" for a blank. */
const infoOf = (path: string) => Paths.info(new File(path).uri);

export const files: Files = {
  documents: Paths.document.uri.replace(/\/$/, ''),
  exists: async (path) => infoOf(path).exists,
  async makeFolder(path) {
    new Directory(path).create({ intermediates: true, idempotent: true });
  },
  list: async (folder) =>
    new Directory(folder).list().map((entry) => ({
      name: entry.name,
      isFolder: entry instanceof Directory,
      modifiedAt: (entry instanceof File && entry.modificationTime) || 0,
    })),
  async write(path, content) {
    const file = new File(path);
    file.create({ intermediates: true, overwrite: true });
    file.write(content);
  },
  async append(path, text) {
    new File(path).write(text, { append: true });
  },
  readText: (path) => new File(path).text(),
  readBytes: (path) => new File(path).bytes(),
  readBase64: (path) => new File(path).base64(),
  uriOf: async (path) => path,
  async remove(path) {
    (infoOf(path).isDirectory ? new Directory(path) : new File(path)).delete();
  },
  async md5(path) {
    // The newer interface computes it at once, and nothing would move until a whole package is read.
    const found = await getInfoAsync(path, { md5: true });
    if (!(found.exists && found.md5)) {
      throw new Error(`There is no file ${path}`);
    }
    return found.md5.toLowerCase();
  },
  freeSpace: async () => Paths.availableDiskSpace,
};
