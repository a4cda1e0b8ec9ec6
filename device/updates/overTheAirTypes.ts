/** New code of the app that is offered outside the store. */
export interface Release {
  label: string;
  /** Version of the installed app that it is for. */
  appVersion: string;
  /** Free text of whoever published it. */
  description?: string;
  packageSize: number;
  isMandatory: boolean;
  /** It is here already and waits for the next start. */
  isPending: boolean;
  /** It didn't start on this phone and was taken back. */
  failedInstall: boolean;
}

export interface DownloadProgress {
  receivedBytes: number;
  totalBytes: number;
}

export interface OverTheAir {
  /** The release that runs; none for the code that the app was installed with. */
  getRunningRelease(): Promise<{ label: string } | undefined>;
  /** A release runs that has yet to start: whatever fails now must reach the system uncaught. */
  isOnTrial(): boolean;
  /** The code that runs has started well. Without this word it is taken back. */
  confirmStart(): Promise<void>;
  check(): Promise<Release | undefined>;
  /** Fetches the release of the last check, and fails unless it came whole and genuine. */
  download(onProgress: (progress: DownloadProgress) => void): Promise<void>;
  /** What was downloaded runs from the next start on. */
  stage(): Promise<void>;
  restart(): void;
}
