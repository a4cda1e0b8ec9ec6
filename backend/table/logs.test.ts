/*
 * Sends archives to the upload route and reads the saved logs back through the control route, both
 * mounted on an in-memory Hono app.
 */
import { strToU8, zipSync } from 'fflate';
import { Hono } from 'hono';
import { controlRoutes } from '../control';
import { logRoutes } from './logs';

test('the log of a game is unpacked and saved, and invalid or too large archives are refused', async () => {
  const app = new Hono();
  logRoutes(app);
  controlRoutes(app);
  const send = (body: string) =>
    app.request('/api/v2/uploadGameLogs', {
      method: 'POST',
      headers: { 'Content-Encoding': 'gzip', 'Content-Type': 'application/octet-stream' },
      body,
    });
  const pack = (content: Uint8Array) =>
    Buffer.from(zipSync({ '77.log': content })).toString('base64');
  expect((await send(pack(strToU8('line')))).status).toBe(200);
  // Only ten kilobytes as an archive, but too large when unpacked.
  expect((await send(pack(new Uint8Array(11_000_000)))).status).toBe(400);
  // The refused archive used the same file name, so finding 'line' also shows that nothing of it
  // was saved.
  const logs = await app.request('/control/gameLogs', { method: 'POST' });
  expect(await logs.json()).toEqual({ '77.log': 'line' });
  // Decodes to bytes that are no zip archive, so unpacking throws.
  expect((await send('nonsense')).status).toBe(400);
});
