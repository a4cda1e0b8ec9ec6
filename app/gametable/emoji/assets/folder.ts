/*
 * Builds paths inside an asset folder and lists, reads and writes the files there. A listing walks
 * the subfolders and describes each file by its path, so files from an unpacked archive are found
 * in the same way as single downloads.
 */
import { files } from '@device/files/files';
import { AssetType, getAssetFileMetaFromUri, kindOf, type LocalAsset } from './types';

/**
 * Returns the path of a file in the folder. The name comes from the server and must not lead
 * outside.
 */
export function pathIn(folder: string, name: string): string {
  // "sm_a.json" passes, but an empty name, "in/a.json" and "a..json" are refused.
  if (!name || /[/\\]|\.\./.test(name)) {
    throw new Error(`Invalid file name: "${name}"`);
  }
  return `${folder}/${name}`;
}

/** Returns all files of known types, including those in subfolders. */
export async function listFolder(
  folder: string,
  tag?: string,
  isUnzippedAsset = false,
): Promise<LocalAsset[]> {
  const entries = await files.list(folder);
  const lists = await Promise.all(
    entries.map(async ({ name: fileName, isFolder, modifiedAt }) => {
      const uri = `${folder}/${fileName}`;
      if (isFolder) {
        // Files in a subfolder get its name as their tag instead of the caller's.
        return listFolder(uri, fileName, isUnzippedAsset);
      }
      // An unknown extension gives no name here, so the raw file name is kept and the type becomes
      // Unknown.
      const { name, extension } = getAssetFileMetaFromUri(uri);
      const asset: LocalAsset = {
        name: name ?? fileName,
        extension: extension ?? '',
        fullName: name ? `${name}.${extension}` : fileName,
        uri,
        type: kindOf(extension),
        ctime: modifiedAt,
        mtime: modifiedAt,
        tag,
        isUnzippedAsset,
      };
      return [asset];
    }),
  );
  // Drops downloaded zip archives too.
  return lists.flat().filter(({ type }) => type !== AssetType.Unknown);
}

/**
 * Rejects if a JSON file can't be parsed.
 */
export async function readAsset(uri: string, type: number): Promise<unknown> {
  const text = await files.readText(uri);
  return type === AssetType.Json ? JSON.parse(text) : text;
}

export function writeAsset(uri: string, text: string): Promise<void> {
  return files.write(uri, text);
}
