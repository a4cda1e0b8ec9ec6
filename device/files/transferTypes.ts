export interface TransferHooks {
  /** The first bytes are on their way. */
  onBegin?: () => void;
  /** Bytes so far and in all. */
  onProgress?: (written: number, total: number) => void;
}

export interface Transfer {
  /** The server's; fails when the line breaks or the transfer is stopped. */
  status: Promise<number>;
  stop(): void;
}

export type StartTransfer = (address: string, path: string, hooks?: TransferHooks) => Transfer;
