import { twoWay } from '@platform/core/enumeration';

export const AssetType = twoWay({ Video: 1, Image: 2, Sound: 3, Archive: 4, Json: 5, Unknown: 6 });

/** A file to download. */
export interface Asset {
  /** Without its ending. */
  name: string;
  extension: string;
  url: string;
  type: number;
  /** In milliseconds; of two the later one is downloaded. */
  mtime?: number;
  ctime?: number;
}

/** A file on this phone. */
export interface LocalAsset {
  name: string;
  extension: string;
  fullName: string;
  uri: string;
  type: number;
  mtime?: number;
  ctime?: number;
  /** The folder or the archive that it comes from. */
  tag?: string;
  isUnzippedAsset?: boolean;
}

/** A set of files that belong together, as the server's settings describe it. */
export interface AssetView<File = Asset> {
  id: string;
  /** A set with a version is fetched anew as a whole; else its files are compared one by one. */
  versionId?: string;
  assets?: readonly File[];
}

const KINDS: Readonly<Record<string, number | undefined>> = {
  png: AssetType.Image,
  jpeg: AssetType.Image,
  webp: AssetType.Image,
  jpg: AssetType.Image,
  json: AssetType.Json,
  mp3: AssetType.Sound,
  mp4: AssetType.Video,
};

export function kindOf(extension?: string | null): number {
  return KINDS[extension ?? ''] ?? AssetType.Unknown;
}

const FILE = new RegExp(`/([\\w-]+)\\.(${Object.keys(KINDS).join('|')})$`);

/** The name and the ending of a path, where the file is of a known kind. */
export function getAssetFileMetaFromUri(uri: string): {
  name?: string | null;
  extension?: string | null;
} {
  if (!uri) {
    return { name: null, extension: null };
  }
  const [, name, extension] = FILE.exec(uri.replace(/[^a-zA-Z0-9/.\-:_]+/g, '-')) ?? [];
  return { name, extension };
}
