import { type IncomingMessage, request } from 'node:http';
import type { Duplex } from 'node:stream';
import type { Hono } from 'hono';
import { proxy } from 'hono/proxy';

/**
 * Forwards all requests that the backend doesn't handle itself to the bundler, which serves the
 * app's files in development. The app only knows the backend's origin.
 */
export function bundlerRoutes(app: Hono, bundler: string): void {
  app.all('*', ({ req }) => {
    const { pathname, search } = new URL(req.url);
    return proxy(bundler + pathname + search, req.raw);
  });
}

/** Forwards a WebSocket connection of the live reload to the bundler. */
export function passSocketOn(
  bundler: string,
  incoming: IncomingMessage,
  socket: Duplex,
  head: Buffer,
): void {
  socket.on('error', () => socket.destroy());
  const passed = request(bundler + incoming.url, { headers: incoming.headers });
  passed.on('upgrade', (reply, upstream) => {
    const headers = Object.entries(reply.headers).map(([name, value]) => `${name}: ${value}`);
    socket.write(`HTTP/1.1 101 Switching Protocols\r\n${headers.join('\r\n')}\r\n\r\n`);
    upstream.write(head);
    upstream.pipe(socket).pipe(upstream);
    upstream.on('error', () => socket.destroy());
    socket.on('close', () => upstream.destroy());
  });
  passed.on('error', () => socket.destroy());
  passed.end();
}
