/** Result of an API call of the lobby. These calls never reject. */
export type LobbyApiResult<Data = unknown> =
  | { isError: false; data: Data; message?: undefined }
  | {
      isError: true;
      message: string;
      data?: Uint8Array;
      /** The server has replied with an error. Without a reply, it may still have done its work. */
      isAnswered?: boolean;
      /** The HTTP status of that reply. */
      status?: number;
    };

/**
 * Usual form of a JSON reply. Some endpoints have fields next to `data`, or reply with something else.
 */
export interface Reply<Data = unknown> {
  status?: { success?: boolean; errors?: readonly unknown[] };
  /** Any truthy value means that the server refused the call. */
  err?: unknown;
  data?: Data;
}
