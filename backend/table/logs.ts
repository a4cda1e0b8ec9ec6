import { strFromU8, unzipSync } from 'fflate';
import type { Hono } from 'hono';
import { onControl } from '../control';
import { accepted, refuse } from '../envelope';

/** Texts of the logs that players' apps have sent after their games, by file name. */
const logs = new Map<string, string>();
const MOST_KEPT = 50;

/** Takes a zip archive as one base64 text, whatever the request's headers call it. */
export function logRoutes(app: Hono): void {
  app.post('/api/v2/uploadGameLogs', async (context) => {
    try {
      const archive = unzipSync(Buffer.from(await context.req.text(), 'base64'));
      for (const [name, content] of Object.entries(archive)) {
        logs.set(name, strFromU8(content));
      }
    } catch {
      return refuse(context, { code: 400, message: 'Not a log' });
    }
    for (const name of [...logs.keys()].slice(0, -MOST_KEPT)) {
      logs.delete(name);
    }
    return context.json(accepted());
  });
}

onControl('gameLogs', 'The logs that apps have sent after their games, by file name.', () =>
  Object.fromEntries(logs),
);
