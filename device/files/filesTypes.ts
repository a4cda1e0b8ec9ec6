interface FileEntry {
  name: string;
  isFolder: boolean;
  /** In milliseconds; 0 where it isn't known. */
  modifiedAt: number;
}

/** The app's own files, by path. All calls fail when the system refuses. */
export interface Files {
  /** The folder that is kept for as long as the app is installed. */
  documents: string;
  exists(path: string): Promise<boolean>;
  makeFolder(path: string): Promise<void>;
  list(folder: string): Promise<FileEntry[]>;
  /** Takes the place of a file that is there, and makes the folder where there is none. */
  write(path: string, content: string | Uint8Array<ArrayBuffer>): Promise<void>;
  append(path: string, text: string): Promise<void>;
  readText(path: string): Promise<string>;
  readBytes(path: string): Promise<Uint8Array<ArrayBuffer>>;
  readBase64(path: string): Promise<string>;
  /** Where pictures and sounds are loaded from that lie in a file. */
  uriOf(path: string): Promise<string>;
  /** A file, or a folder with all it holds. */
  remove(path: string): Promise<void>;
  /** Of a file, in lower-case hexadecimal digits. */
  md5(path: string): Promise<string>;
  /** Bytes that the phone has left. */
  freeSpace(): Promise<number>;
}
