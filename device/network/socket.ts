/**
 * The app and its servers close connections with codes of their own, from 1020 to 1090. Browsers and
 * common servers refuse these codes, because all codes below 3000 are reserved. So 4020 to 4090 are
 * sent instead, and converted back on arrival; the rest of the app knows only 1020 to 1090.
 */
const WIRE_OFFSET = 3000;

function toWire(code: number): number {
  return code > 1000 && code < 2000 ? code + WIRE_OFFSET : code;
}

function fromWire(code: number): number {
  return code >= 4020 && code <= 4090 ? code - WIRE_OFFSET : code;
}

export interface SocketHandlers {
  open(): void;
  message(event: { data: ArrayBuffer }): void;
  close(event: { code: number }): void;
  error(event: { message: string }): void;
}

export interface DeviceSocket {
  readonly isOpen: boolean;
  send(data: Uint8Array): void;
  close(code?: number): void;
  /** Closes the connection and stops calling its handlers. */
  abandon(): void;
}

/** Opens a connection for binary messages. No handler is called before this function returns. */
export function openSocket(url: string, handlers: SocketHandlers): DeviceSocket {
  const socket = new WebSocket(url);
  socket.binaryType = 'arraybuffer';
  let isAbandoned = false;
  const unlessAbandoned =
    <Event>(handle: (event: Event) => void) =>
    (event: Event) => {
      if (!isAbandoned) {
        handle(event);
      }
    };
  /** Closes the socket with the code of the first `close` call. Undefined before that call. */
  let closeSocket: (() => void) | undefined;
  // Phones ignore `close` while a connection is opening, so close it again once it is open.
  socket.onopen = () => (closeSocket ? closeSocket() : handlers.open());
  socket.onmessage = unlessAbandoned(({ data }: MessageEvent) => {
    // Ignores text frames, which the app's protocols don't use.
    if (typeof data !== 'string') {
      handlers.message({ data });
    }
  });
  socket.onclose = unlessAbandoned(({ code }: CloseEvent) =>
    handlers.close({ code: fromWire(code) }),
  );
  // Browsers give no error message.
  socket.onerror = unlessAbandoned((event: Event & { message?: string }) =>
    handlers.error({ message: event.message ?? 'Connection failed' }),
  );

  const close = (code?: number) => {
    closeSocket ??= () => {
      try {
        socket.close(code === undefined ? undefined : toWire(code));
      } catch {
        socket.close();
      }
    };
    closeSocket();
  };
  return {
    get isOpen() {
      return socket.readyState === WebSocket.OPEN;
    },
    send: (data) => socket.send(data as Uint8Array<ArrayBuffer>),
    close,
    abandon() {
      isAbandoned = true;
      close();
    },
  };
}
