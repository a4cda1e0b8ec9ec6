import { Directory, File, Paths } from 'expo-file-system';
import type { Files } from './filesTypes';

export const files: Files = {
  documents: Paths.document.uri.replace(/\/$/, ''),
  exists: async (path) => Paths.info(path).exists,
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
  addressOf: async (path) => path,
  async remove(path) {
    (Paths.info(path).isDirectory ? new Directory(path) : new File(path)).delete();
  },
  async md5(path) {
    const { md5 } = new File(path).info({ md5: true });
    if (!md5) {
      throw new Error(`There is no file ${path}`);
    }
    return md5.toLowerCase();
  },
  freeSpace: async () => Paths.availableDiskSpace,
};
