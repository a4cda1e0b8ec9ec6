/*
 * Checks that bundlerRoutes passes on path and query, and that a compressed reply arrives as plain
 * text. A small local HTTP server takes the bundler's place.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { gzipSync } from 'node:zlib';
import { Hono } from 'hono';
import { bundlerRoutes } from './bundler';

test('a gzipped reply of the bundler is forwarded unpacked', async () => {
  const bundler = createServer(({ url }, reply) => {
    reply.writeHead(200, { 'content-encoding': 'gzip' });
    reply.end(gzipSync(`code of ${url}`));
  }).listen(0);
  const app = new Hono();
  bundlerRoutes(app, `http://localhost:${(bundler.address() as AddressInfo).port}`);
  const reply = await app.request('http://app/index.bundle?dev=true');
  // If this header stayed on the unpacked bytes, a client would try to unpack them again.
  expect(reply.headers.get('content-encoding')).toBeNull();
  expect(await reply.text()).toBe('code of /index.bundle?dev=true');
  bundler.close();
});
