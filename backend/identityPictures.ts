import { readFile } from 'node:fs/promises';
import type { Hono } from 'hono';

/** The pictures that themes and screens of the identity check are sent by address. */
export function identityPictureRoutes(app: Hono): void {
  app.get('/kyc/img/:file{[A-Za-z]+\\.webp}', async (context) => {
    try {
      const file = await readFile(`kyc/assets/pictures/${context.req.param('file')}`);
      return context.body(new Uint8Array(file), 200, { 'Content-Type': 'image/webp' });
    } catch {
      return context.notFound();
    }
  });
}
