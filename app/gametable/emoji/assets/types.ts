import { twoWay } from '@platform/core/enumeration';

export const AssetType = twoWay({ Video: 1, Image: 2, Sound: 3, Archive: 4, Json: 5, Unknown: 6 });

/** A file to download. */
export interface Asset {
  /** Without the extension. */
  name: string;
  extension: string;
  url: string;
  type: number;
  /** Milliseconds since 1970. A file is downloaded again if the server's time is later. */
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
  /** Name of the folder or archive that the file comes from. */
  tag?: string;
  isUnzippedAsset?: boolean;
}

/** A set of files that belong together, as the server's settings describe it. */
export interface AssetView<File = Asset> {
  id: string;
  /** A new version replaces the whole set. Without a version the files are compared one by one. */
  versionId?: string;
  assets?: readonly File[];
}

const TYPES_BY_EXTENSION: Readonly<Record<string, number | undefined>> = {
  png: AssetType.Image,
  jpeg: AssetType.Image,
  webp: AssetType.Image,
  jpg: AssetType.Image,
  json: AssetType.Json,
  mp3: AssetType.Sound,
  mp4: AssetType.Video,
};

export function kindOf(extension?: string | null): number {
  return TYPES_BY_EXTENSION[extension ?? ''] ?? AssetType.Unknown;
}

const KNOWN_FILE = new RegExp(`/([\\w-]+)\\.(${Object.keys(TYPES_BY_EXTENSION).join('|')})$`);

/** Returns the name and the extension of a file, if its type is known. */
export function getAssetFileMetaFromUri(uri: string): {
  name?: string | null;
  extension?: string | null;
} {
  if (!uri) {
    return { name: null, extension: null };
  }
  const [, name, extension] = KNOWN_FILE.exec(uri.replace(/[^a-zA-Z0-9/.\-:_]+/g, '-')) ?? [];
  return { name, extension };
}
