import { strFromU8, unzipSync } from 'fflate';
import type { Hono } from 'hono';
import { onControl } from '../control';
import { accepted, refuse } from '../envelope';
import { RecentLog } from '../recentLog';

/** Logs that apps have uploaded after their games, by file name. */
const logs = new RecentLog<string>();
/**
 * Limit for the unpacked content of an archive. The log of a very long game needs a tenth of it.
 */
const MAX_LOG_BYTES = 10_000_000;

/**
 * Unpacks a zip archive. Checking the sizes that it declares is enough, because `unzipSync` never
 * unpacks more of a file than its declared size.
 */
function unpack(archive: Uint8Array): Record<string, Uint8Array> {
  let size = 0;
  return unzipSync(archive, {
    filter(file) {
      size += file.originalSize;
      if (size > MAX_LOG_BYTES) {
        throw new Error(`Archive is larger than ${MAX_LOG_BYTES} bytes`);
      }
      return true;
    },
  });
}

/**
 * Accepts the logs of a game: a zip archive as base64 text, although the request's headers say
 * otherwise.
 */
export function logRoutes(app: Hono): void {
  app.post('/api/v2/uploadGameLogs', async (context) => {
    try {
      const files = unpack(Buffer.from(await context.req.text(), 'base64'));
      for (const [name, content] of Object.entries(files)) {
        logs.add(strFromU8(content), name);
      }
    } catch {
      return refuse(context, { code: 400, message: 'Not a log' });
    }
    return context.json(accepted());
  });
}

onControl(
  'gameLogs',
  'Returns the logs that apps have uploaded after their games, by file name.',
  () => Object.fromEntries(logs.entries),
);
