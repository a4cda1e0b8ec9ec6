import { readFile } from 'node:fs/promises';
import { extname, join, sep } from 'node:path';
import type { Context, Hono } from 'hono';
import { getCookie } from 'hono/cookie';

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

export function typeOf(path: string): string {
  return TYPES[extname(path)] ?? 'application/octet-stream';
}

/**
 * Serves the files of the built app from `root`. All other paths without a file extension are links
 * into the app, and get its HTML page. Players who run an over-the-air release have a cookie with
 * its label, and get the page of that release from `releasePage`.
 */
export function appRoutes(
  app: Hono,
  root: string,
  releasePage: (label?: string) => string | undefined,
): void {
  // Browsers request this file for pages that don't name an icon.
  app.get('/favicon.ico', (context) => context.redirect('/icon.svg'));
  app.get('*', async (context) => {
    const { path } = context.req;
    const file = await send(context, root, path);
    if (file || extname(path)) {
      return file ?? context.notFound();
    }
    const releaseHtml = releasePage(getCookie(context, 'release'));
    return releaseHtml
      ? context.html(releaseHtml, 200, { 'Cache-Control': 'no-cache' })
      : ((await send(context, root, 'index.html')) ?? context.notFound());
  });
}

async function send(context: Context, root: string, path: string) {
  try {
    const name = join(root, decodeURIComponent(path));
    if (!name.startsWith(root + sep)) {
      return undefined;
    }
    const bytes = await readFile(name);
    // The names of these files contain a hash of their content, so browsers may cache them for
    // ever.
    const isImmutable = path.includes('_expo/') || path.includes('assets/');
    return context.body(new Uint8Array(bytes), 200, {
      'Content-Type': typeOf(name),
      'Cache-Control': isImmutable ? 'public, max-age=31536000, immutable' : 'no-cache',
    });
  } catch {
    return undefined;
  }
}
