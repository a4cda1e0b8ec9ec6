import { type AddressInfo, connect, createServer, type Socket } from 'node:net';

/** The line between one phone and the backend. */
export interface NetworkProxy {
  port: number;
  /** All connections break, and no new one comes about. */
  disconnect(): void;
  /** Nothing gets through any more, and nobody is told. */
  block(): void;
  /** What was blocked arrives now. */
  unblock(): void;
  /** From now on a question and its answer are on their way so many milliseconds longer. */
  delay(roundTrip: number): void;
  close(): void;
}

export async function openNetworkProxy(backendPort: number): Promise<NetworkProxy> {
  let state: 'plugged' | 'pulled' | 'blocked' = 'plugged';
  let oneWay = 0;
  const lines = new Map<Socket, Socket>();
  /** In order, also when the line becomes faster meanwhile. */
  const carry = (from: Socket, to: Socket) => {
    let last: Promise<unknown> = Promise.resolve();
    const after = (act: () => void) => {
      const way = oneWay && new Promise((done) => setTimeout(done, oneWay));
      last = last.then(() => way).then(act);
    };
    from.on('data', (bytes) => after(() => to.write(bytes)));
    from.on('close', () => after(() => to.destroy()));
  };
  const server = createServer((phone) => {
    if (state === 'pulled') {
      phone.destroy();
      return;
    }
    const backend = connect(backendPort, '127.0.0.1');
    lines.set(phone, backend);
    phone.on('close', () => lines.delete(phone));
    for (const side of [phone, backend]) {
      side.setNoDelay(true);
      side.on('error', () => {});
    }
    carry(phone, backend);
    carry(backend, phone);
    if (state === 'blocked') {
      phone.pause();
      backend.pause();
    }
  });
  await new Promise<void>((done) => server.listen(0, done));

  const pull = () => {
    state = 'pulled';
    for (const phone of lines.keys()) {
      phone.destroy();
    }
  };
  return {
    port: (server.address() as AddressInfo).port,
    disconnect: pull,
    block() {
      state = 'blocked';
      for (const side of [...lines].flat()) {
        side.pause();
      }
    },
    unblock() {
      state = 'plugged';
      for (const side of [...lines].flat()) {
        side.resume();
      }
    },
    delay(roundTrip) {
      oneWay = roundTrip / 2;
    },
    close() {
      pull();
      server.close();
    },
  };
}
