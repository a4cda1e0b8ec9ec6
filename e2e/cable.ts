import { type AddressInfo, connect, createServer, type Socket } from 'node:net';

/** The line between one phone and the backend. */
export interface Cable {
  port: number;
  /** All connections break, and no new one comes about. */
  pull(): void;
  /** Nothing gets through any more, and nobody is told. */
  block(): void;
  /** What was blocked arrives now. */
  plugIn(): void;
  close(): void;
}

export async function layCable(backendPort: number): Promise<Cable> {
  let state: 'plugged' | 'pulled' | 'blocked' = 'plugged';
  const lines = new Map<Socket, Socket>();
  const open = (phone: Socket, backend: Socket) => {
    phone.pipe(backend);
    backend.pipe(phone);
  };
  const server = createServer((phone) => {
    if (state === 'pulled') {
      phone.destroy();
      return;
    }
    const backend = connect(backendPort, '127.0.0.1');
    lines.set(phone, backend);
    const end = () => {
      lines.delete(phone);
      phone.destroy();
      backend.destroy();
    };
    for (const side of [phone, backend]) {
      side.setNoDelay(true);
      side.on('close', end);
      side.on('error', end);
    }
    if (state === 'plugged') {
      open(phone, backend);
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
    pull,
    block() {
      state = 'blocked';
      for (const [phone, backend] of lines) {
        phone.unpipe(backend).pause();
        backend.unpipe(phone).pause();
      }
    },
    plugIn() {
      // A line that is open already would bring everything twice.
      if (state === 'blocked') {
        for (const [phone, backend] of lines) {
          open(phone, backend);
        }
      }
      state = 'plugged';
    },
    close() {
      pull();
      server.close();
    },
  };
}
