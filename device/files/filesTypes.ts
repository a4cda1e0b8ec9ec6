interface FileEntry {
  name: string;
  isFolder: boolean;
  /** Milliseconds since 1970, or 0 if unknown. */
  modifiedAt: number;
}

/** Access to the app's own files by path. Reading and writing reject if the system refuses it. */
export interface Files {
  /** Folder that is kept until the app is uninstalled. */
  documents: string;
  exists(path: string): Promise<boolean>;
  makeFolder(path: string): Promise<void>;
  list(folder: string): Promise<FileEntry[]>;
  /** Replaces an existing file, and creates a missing folder. */
  write(path: string, content: string | Uint8Array<ArrayBuffer>): Promise<void>;
  append(path: string, text: string): Promise<void>;
  readText(path: string): Promise<string>;
  readBytes(path: string): Promise<Uint8Array<ArrayBuffer>>;
  readBase64(path: string): Promise<string>;
  /** Returns the URI from which a file can be shown as an image or played as a sound. */
  uriOf(path: string): Promise<string>;
  /** Deletes a file, or a folder with everything in it. */
  remove(path: string): Promise<void>;
  /** Returns the MD5 checksum of a file in lower-case hexadecimal digits. */
  md5(path: string): Promise<string>;
  /** Returns the free space on the phone in bytes. */
  freeSpace(): Promise<number>;
}
