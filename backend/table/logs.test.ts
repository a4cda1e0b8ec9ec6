import { strToU8, zipSync } from 'fflate';
import { Hono } from 'hono';
import { controlRoutes } from '../control';
import { logRoutes } from './logs';

test('the log of a game arrives as the app sends it', async () => {
  const app = new Hono();
  logRoutes(app);
  controlRoutes(app);
  const send = (body: string) =>
    app.request('/api/v2/uploadGameLogs', {
      method: 'POST',
      headers: { 'Content-Encoding': 'gzip', 'Content-Type': 'application/octet-stream' },
      body,
    });
  const log = Buffer.from(zipSync({ '77.log': strToU8('line') })).toString('base64');
  expect((await send(log)).status).toBe(200);
  const logs = await app.request('/control/gameLogs', { method: 'POST' });
  expect(await logs.json()).toEqual({ '77.log': 'line' });
  expect((await send('nonsense')).status).toBe(400);
});
