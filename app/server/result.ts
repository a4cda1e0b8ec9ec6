/** How every call of the lobby ends; none of them throws. */
export type LobbyApiResult<Data = unknown> =
  | { isError: false; data: Data; message?: undefined }
  | {
      isError: true;
      message: string;
      data?: Uint8Array;
      /** The server has said that it failed; else nobody knows what it did. */
      isAnswered?: boolean;
    };

/** The JSON endpoints' common form; some put their fields beside `data` or in place of all this. */
export interface Reply<Data = unknown> {
  status?: { success?: boolean; errors?: readonly unknown[] };
  /** Anything but a false value means that the call was refused. */
  err?: unknown;
  data?: Data;
}
