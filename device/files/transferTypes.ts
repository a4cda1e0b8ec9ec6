export interface TransferHooks {
  /** Called when the first data arrives. */
  onBegin?: () => void;
  /** Called with the number of bytes so far and in total. */
  onProgress?: (written: number, total: number) => void;
}

export interface Transfer {
  /** HTTP status of the server. Rejects if the connection breaks or the transfer is stopped. */
  status: Promise<number>;
  stop(): void;
}

export type StartTransfer = (url: string, path: string, hooks?: TransferHooks) => Transfer;
