/** What the store tells while it updates the app, each with a number. */
export const IN_APP_UPDATE_EVENTS = {
  INSTALL_STATE: 'installState',
  RESULT_CODE: 'resultCode',
  INSTALL_ERROR: 'installError',
} as const;
export type StoreEvent = (typeof IN_APP_UPDATE_EVENTS)[keyof typeof IN_APP_UPDATE_EVENTS];

/** The phone's app store updates this app from within. */
export interface StoreUpdates {
  /** Fails when the store doesn't answer. */
  checkNeedsUpdate(): Promise<{
    isFlexibleUpdateAllowed?: boolean;
    isImmediateUpdateAllowed?: boolean;
  }>;
  /** 0 downloads while the app goes on, 1 shows nothing but the update. */
  checkUpdate(type: number): Promise<void>;
  /** Ends the app and starts the version that was downloaded. */
  installUpdate(): Promise<void>;
  /** How far an update is, by the store's code. */
  isUpdateDownloaded(): Promise<number>;
  /** Every listener hears everything, until its answered function is called. */
  on(event: StoreEvent, listener: (code: number) => void): () => void;
}
