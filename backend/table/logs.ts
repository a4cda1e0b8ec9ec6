import { strFromU8, unzipSync } from 'fflate';
import type { Hono } from 'hono';
import { onControl } from '../control';
import { accepted, refuse } from '../envelope';
import { RecentLog } from '../recentLog';

/** Texts of the logs that players' apps have sent after their games, by file name. */
const logs = new RecentLog<string>();
/** Bytes of an archive's content: the log of a very long game has a tenth of it. */
const MAX_LOG_BYTES = 10_000_000;

/** Each file of the archive says how large it is, and is unpacked into just that much room. */
function unpack(archive: Uint8Array): Record<string, Uint8Array> {
  let size = 0;
  return unzipSync(archive, {
    filter(file) {
      size += file.originalSize;
      if (size > MAX_LOG_BYTES) {
        throw new Error('More than a log');
      }
      return true;
    },
  });
}

/** Takes a zip archive as one base64 text, whatever the request's headers call it. */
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

onControl('gameLogs', 'The logs that apps have sent after their games, by file name.', () =>
  Object.fromEntries(logs.entries),
);
