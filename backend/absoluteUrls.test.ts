import { Hono } from 'hono';
import { absoluteUrls } from './absoluteUrls';

test('each app gets addresses under the name by which it reaches the backend', async () => {
  const app = new Hono();
  app.use(absoluteUrls);
  const words = { name: '/ Ravi', link: 'raratarvine://app/missions', until: null };
  app.get('/', (context) => context.json({ ...words, stories: [{ image: '/app/1.webp' }] }, 201));
  for (const host of ['localhost:8080', '10.0.0.7:8080']) {
    const reply = await app.request('/', { headers: { host } });
    expect(reply.status).toBe(201);
    expect(await reply.json()).toEqual({
      ...words,
      stories: [{ image: `http://${host}/app/1.webp` }],
    });
  }
});
