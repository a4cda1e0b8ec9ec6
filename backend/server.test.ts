import { once } from 'node:events';
import { request } from 'node:http';
import { connect } from 'node:net';
import { WebSocket } from 'ws';
import { type Backend, startBackend } from './server';

let backend: Backend;

beforeAll(async () => {
  backend = await startBackend({ port: 0 });
});
afterAll(() => backend.close());

test.each(['/hot', '/message', '/table', '/lobby'])(
  'an invalid frame on %s closes only that connection',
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
    // Frame with an unknown opcode and without a mask.
    socket.write(Buffer.from([0xff, 0x7f, 0xff]));
    await once(socket, 'close');
    expect((await fetch(`${backend.url}/reachable`)).status).toBe(204);
  },
);

const LARGE = 1_500_000;

test.each([
  ['/kyc/base/app/v1/trace', 'with its length', 413],
  ['/kyc/base/app/v1/trace', 'in chunks', 413],
  ['/api/v2/uploadGameLogs', 'with its length', 400],
  ['/api/v2/uploadGameLogs', 'in chunks', 413],
] as const)('a large body for %s, sent %s, gets status %i', async (path, way, expected) => {
  const headers = way === 'in chunks' ? { 'Transfer-Encoding': 'chunked' } : {};
  const post = request(backend.url + path, { method: 'POST', headers });
  const replied = once(post, 'response');
  // After its reply the backend closes the connection, even if the body is still being sent.
  post.on('error', () => {});
  post.end(JSON.stringify('x'.repeat(LARGE)));
  expect((await replied)[0].statusCode).toBe(expected);
});

test.each(['null', '5', '{'])('the body %s is refused with status 400', async (body) => {
  const { status } = await fetch(`${backend.url}/google/token`, { method: 'POST', body });
  expect(status).toBe(400);
});

test('a socket is closed after a frame above the size limit', async () => {
  const socket = new WebSocket(`${backend.url.replace('http', 'ws')}/lobby`);
  socket.on('error', () => {});
  await once(socket, 'open');
  socket.send(new Uint8Array(LARGE));
  await once(socket, 'close');
});
