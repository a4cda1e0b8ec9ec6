import { files } from '@device/files/files';
import { AssetType, getAssetFileMetaFromUri, kindOf, type LocalAsset } from './types';

/** Served texts become paths here, and must not lead anywhere else. */
export function pathIn(folder: string, name: string): string {
  if (!name || /[/\\]|\.\./.test(name)) {
    throw new Error(`"${name}" is no name for a file`);
  }
  return `${folder}/${name}`;
}

/** All files of a known kind, with those of inner folders. */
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
        return listFolder(uri, fileName, isUnzippedAsset);
      }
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
  return lists.flat().filter(({ type }) => type !== AssetType.Unknown);
}

export async function readAsset(uri: string, type: number): Promise<unknown> {
  const text = await files.readText(uri);
  return type === AssetType.Json ? JSON.parse(text) : text;
}

export function writeAsset(uri: string, text: string): Promise<void> {
  return files.write(uri, text);
}
