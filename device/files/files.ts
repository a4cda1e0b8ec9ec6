import { Directory, File, Paths } from 'expo-file-system';
import { getInfoAsync } from 'expo-file-system/legacy';
import type { Files } from './filesTypes';

/**
 * Returns information about a file or folder. `Paths.info` needs an encoded URI, which `File` creates.
 */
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
    // The module's newer API computes the checksum synchronously. For a whole app package that would
    // freeze the screen.
    const info = await getInfoAsync(path, { md5: true });
    if (!(info.exists && info.md5)) {
      throw new Error(`There is no file ${path}`);
    }
    return info.md5.toLowerCase();
  },
  freeSpace: async () => Paths.availableDiskSpace,
};
