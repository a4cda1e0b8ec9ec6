/**
 * Over-the-air updates: the app downloads new JavaScript code ("a release") without the app store.
 *
 * A new release is on trial until the app calls `confirmStart`. If it fails before that, the previous
 * release returns.
 *
 * In browsers:
 * - The cookie `release` tells the backend which release to send.
 * - A script in `public/index.html` watches the start. After an uncaught error, or if `confirmStart` is
 *   not called within 20 s after the page has loaded, it sets the cookie back to the last good release,
 *   marks the new one as failed and reloads the page.
 * - If a script of the new release can't be loaded, the last good release also returns, but the new one
 *   is not marked as failed: the connection may be the reason, so it can be installed again.
 *
 * On phones:
 * - `expo-updates` returns to the previous release only after an uncaught error before the first frame.
 * - So nothing may catch errors during the trial: `KvErrorBoundary` throws them again while
 *   `isOnTrial()` is true, and only `confirmStart` installs the handler that keeps the app running
 *   after errors.
 */

/** Release that the backend offers. */
export interface Release {
  label: string;
  /** Version of the installed app for which the release was built. */
  appVersion: string;
  /** Text from the publisher: JSON, as `platform/update/overTheAir/releaseNotes.ts` reads it. */
  description?: string;
  packageSize: number;
  isMandatory: boolean;
  /** Already downloaded; runs from the next start on. */
  isPending: boolean;
  /** Failed to start on this device, so the previous release returned. */
  failedInstall: boolean;
}

/** On phones `totalBytes` is 1, and `receivedBytes` is the share that has arrived. */
export interface DownloadProgress {
  receivedBytes: number;
  totalBytes: number;
}

export interface OverTheAir {
  /** Returns the running release, or undefined if the app runs the code with which it was installed. */
  getRunningRelease(): Promise<{ label: string } | undefined>;
  /** Whether the running release is still on trial, so that errors must not be caught. */
  isOnTrial(): boolean;
  /** Ends the trial: the running release has started successfully. */
  confirmStart(): Promise<void>;
  /** Returns a newer release, if the backend has one. */
  check(): Promise<Release | undefined>;
  /** Downloads the release that `check` returned. Rejects if it is incomplete or damaged. */
  download(onProgress: (progress: DownloadProgress) => void): Promise<void>;
  /** Makes the downloaded release run from the next start on. */
  stage(): Promise<void>;
  restart(): void;
}
