import { type AddressInfo, connect, createServer, type Socket } from 'node:net';

/**
 * TCP proxy between one phone and the backend. Tests use it to break or slow down the connection.
 */
export interface NetworkProxy {
  port: number;
  /** Closes all connections, and refuses new ones until `unblock` is called. */
  disconnect(): void;
  /** Holds all data back. The connections stay open, so neither side is notified. */
  block(): void;
  /** Ends `disconnect` and `block`. Data that `block` has held back arrives now. */
  unblock(): void;
  /** Delays all data, so that a request and its reply take this many milliseconds longer. */
  delay(roundTrip: number): void;
  close(): void;
}

export async function openNetworkProxy(backendPort: number): Promise<NetworkProxy> {
  let state: 'open' | 'disconnected' | 'blocked' = 'open';
  let oneWayMs = 0;
  const connections = new Map<Socket, Socket>();
  /** Forwards data with the current delay. Keeps the order, even if the delay becomes shorter. */
  const forward = (from: Socket, to: Socket) => {
    let last: Promise<unknown> = Promise.resolve();
    const runDelayed = (action: () => void) => {
      const delay = oneWayMs && new Promise((done) => setTimeout(done, oneWayMs));
      last = last.then(() => delay).then(action);
    };
    from.on('data', (bytes) => runDelayed(() => to.write(bytes)));
    from.on('close', () => runDelayed(() => to.destroy()));
  };
  const server = createServer((phone) => {
    if (state === 'disconnected') {
      phone.destroy();
      return;
    }
    const backend = connect(backendPort, '127.0.0.1');
    connections.set(phone, backend);
    phone.on('close', () => connections.delete(phone));
    for (const side of [phone, backend]) {
      side.setNoDelay(true);
      side.on('error', () => {});
    }
    forward(phone, backend);
    forward(backend, phone);
    if (state === 'blocked') {
      phone.pause();
      backend.pause();
    }
  });
  await new Promise<void>((done) => server.listen(0, done));

  const disconnect = () => {
    state = 'disconnected';
    for (const phone of connections.keys()) {
      phone.destroy();
    }
  };
  return {
    port: (server.address() as AddressInfo).port,
    disconnect,
    block() {
      state = 'blocked';
      for (const side of [...connections].flat()) {
        side.pause();
      }
    },
    unblock() {
      state = 'open';
      for (const side of [...connections].flat()) {
        side.resume();
      }
    },
    delay(roundTrip) {
      oneWayMs = roundTrip / 2;
    },
    close() {
      disconnect();
      server.close();
    },
  };
}
