/*
 * Requests one route under two Host headers and expects each reply to name the host of its own
 * request.
 */
import { Hono } from 'hono';
import { absoluteUrls } from './absoluteUrls';

test('URLs in a reply have the host to which the app sent its request', async () => {
  const app = new Hono();
  app.use(absoluteUrls);
  // These must stay as they are: a slash before a space, another scheme, and null.
  const unchanged = { name: '/ Ravi', link: 'raratarvine://app/missions', until: null };
  app.get('/', (context) =>
    context.json({ ...unchanged, stories: [{ image: '/app/1.webp' }] }, 201),
  );
  for (const host of ['localhost:8080', '10.0.0.7:8080']) {
    const reply = await app.request('/', { headers: { host } });
    expect(reply.status).toBe(201);
    expect(await reply.json()).toEqual({
      ...unchanged,
      stories: [{ image: `http://${host}/app/1.webp` }],
    });
  }
});
