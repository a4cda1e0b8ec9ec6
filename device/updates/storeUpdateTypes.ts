/** Events of the app store during an update. Each event carries a number. */
export const IN_APP_UPDATE_EVENTS = {
  INSTALL_STATE: 'installState',
  RESULT_CODE: 'resultCode',
  INSTALL_ERROR: 'installError',
} as const;
export type StoreEvent = (typeof IN_APP_UPDATE_EVENTS)[keyof typeof IN_APP_UPDATE_EVENTS];

/** Updates this app through the phone's app store, without leaving the app. */
export interface StoreUpdates {
  /** Returns which kinds of update are possible now. Rejects if the store doesn't reply. */
  checkNeedsUpdate(): Promise<{
    isFlexibleUpdateAllowed?: boolean;
    isImmediateUpdateAllowed?: boolean;
  }>;
  /**
   * Starts an update. Type 0 downloads in the background, type 1 covers the app until it is updated.
   */
  checkUpdate(type: number): Promise<void>;
  /** Ends the app and starts the version that was downloaded. */
  installUpdate(): Promise<void>;
  /** Returns the store's status code of the update, such as 11 for "downloaded". */
  isUpdateDownloaded(): Promise<number>;
  /** Calls the listener with the number of each such event, until the returned function is called. */
  on(event: StoreEvent, listener: (code: number) => void): () => void;
}
