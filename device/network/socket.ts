/**
 * Transports keep the codes below 3000 to themselves and refuse the app's own, 1020 to 1090. So
 * these travel as 4020 to 4090, and only this file knows.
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
  /** Closes the connection without another word to its handlers. */
  abandon(): void;
}

/** Opens a connection for whole frames of bytes. No handler is called before this returns. */
export function openSocket(address: string, handlers: SocketHandlers): DeviceSocket {
  const socket = new WebSocket(address);
  socket.binaryType = 'arraybuffer';
  let isAbandoned = false;
  const unlessAbandoned =
    <Event>(handle: (event: Event) => void) =>
    (event: Event) => {
      if (!isAbandoned) {
        handle(event);
      }
    };
  /** Asks for the end, again with the first code. */
  let end: (() => void) | undefined;
  // A phone can't close what it has not opened yet, and opens it all the same.
  socket.onopen = () => (end ? end() : handlers.open());
  socket.onmessage = unlessAbandoned(({ data }: MessageEvent) => {
    // Text frames mean nothing here.
    if (typeof data !== 'string') {
      handlers.message({ data });
    }
  });
  socket.onclose = unlessAbandoned(({ code }: CloseEvent) =>
    handlers.close({ code: fromWire(code) }),
  );
  // Browsers don't tell what went wrong.
  socket.onerror = unlessAbandoned((event: Event & { message?: string }) =>
    handlers.error({ message: event.message ?? 'Connection failed' }),
  );

  const close = (code?: number) => {
    end ??= () => {
      try {
        socket.close(code === undefined ? undefined : toWire(code));
      } catch {
        socket.close();
      }
    };
    end();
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
