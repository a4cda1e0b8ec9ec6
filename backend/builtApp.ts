import { readFile } from 'node:fs/promises';
import { extname, join, sep } from 'node:path';
import type { Context, Hono } from 'hono';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.css': 'text/css; charset=utf-8',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.wav': 'audio/wav',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
};

const PHONE_PAGE = `<!DOCTYPE html>
<html lang="en">
<meta charset="utf-8"><title>Rara Tarvine on a phone</title>
<style>
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; background: #0b0418; }
  iframe { border: 0; border-radius: 24px; box-shadow: 0 0 0 8px #24143c; }
</style>
<iframe title="Rara Tarvine" src="/" width="412" height="915"></iframe>
<script>
  const [width, height] = (new URLSearchParams(location.search).get('size') ?? '412x915').split('x');
  const frame = document.querySelector('iframe');
  frame.width = width;
  frame.height = height;
  frame.src = '/' + location.hash.slice(1);
</script>
</html>`;

/**
 * Serves the built app from `root`. Any other address without a file ending is a link into the
 * app, so it gets the app's page.
 */
export function appRoutes(app: Hono, root: string): void {
  // The app measures its window, so it needs a frame of a phone's size rather than a styled box.
  app.get('/phone', (context) => context.html(PHONE_PAGE));
  // Browsers ask here on pages that name no icon.
  app.get('/favicon.ico', (context) => context.redirect('/icon.svg'));
  app.get('*', async (context) => {
    const { path } = context.req;
    const file = await send(context, root, path);
    const page = file || extname(path) ? undefined : await send(context, root, 'index.html');
    return file ?? page ?? context.notFound();
  });
}

async function send(context: Context, root: string, path: string) {
  try {
    const name = join(root, decodeURIComponent(path));
    if (!name.startsWith(root + sep)) {
      return undefined;
    }
    const bytes = await readFile(name);
    // Built files carry a hash in their names, all but the page itself.
    const lasting = path.includes('_expo/') || path.includes('assets/');
    return context.body(new Uint8Array(bytes), 200, {
      'Content-Type': TYPES[extname(name)] ?? 'application/octet-stream',
      'Cache-Control': lasting ? 'public, max-age=31536000, immutable' : 'no-cache',
    });
  } catch {
    return undefined;
  }
}
