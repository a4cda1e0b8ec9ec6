import { once } from 'node:events';
import { connect } from 'node:net';
import { type Backend, startBackend } from './server';

let backend: Backend;

beforeAll(async () => {
  backend = await startBackend({ port: 0 });
});
afterAll(() => backend.close());

test.each(['/hot', '/message', '/table', '/lobby'])(
  'one bad frame on %s ends that connection, and nothing else',
  async (path) => {
    const socket = connect(Number(new URL(backend.url).port), '127.0.0.1');
    socket.write(
      [
        `GET ${path} HTTP/1.1`,
        'Host: localhost',
        'Connection: Upgrade',
        'Upgrade: websocket',
        'Sec-WebSocket-Version: 13',
        'Sec-WebSocket-Key: dGhlIHNhbXBsZSBub25jZQ==',
        '\r\n',
      ].join('\r\n'),
    );
    await once(socket, 'data');
    // An opcode that doesn't exist, and no mask.
    socket.write(Buffer.from([0xff, 0x7f, 0xff]));
    await once(socket, 'close');
    expect((await fetch(`${backend.url}/reachable`)).status).toBe(204);
  },
);
