import { type Backend, startBackend } from './server';

let backend: Backend;
let cookie = '';

beforeAll(async () => {
  backend = await startBackend({ port: 0 });
  const reply = await fetch(`${backend.url}/control/signIn`, { method: 'POST', body: '{}' });
  cookie = reply.headers.get('set-cookie') ?? '';
});
afterAll(() => backend.close());

test.each([
  ['a free state', { lat: 19.07, lng: 72.87 }, 'none', 'Maharashtra', 'India'],
  ['a barred state', { lat: 26.1, lng: 91.7 }, 'full', 'Assam', 'India'],
  ['a state without paid games', { lat: 27.33, lng: 88.61 }, 'partial', 'Sikkim', 'India'],
  ['another country', { lat: 51.5, lng: -0.1 }, 'full', 'Abroad', 'Abroad'],
])('%s', async (_, position, blockType, state, country) => {
  const reply = await fetch(`${backend.url}/api/user/locationV2`, {
    method: 'POST',
    headers: { cookie },
    body: JSON.stringify(position),
  });
  const { data } = await reply.json();
  expect(data).toMatchObject({ blockType, state, country });
  expect(data.allowedFlows.includes('casual')).toBe(blockType === 'none');
});
