/*
 * Runs the backend on a port that the system chooses and checks over HTTP how reported coordinates
 * become a region with its restrictions. Two sign-ins before the tests fill `cookies`, and each
 * request picks its phone by the cookie. A session keeps its last region between tests, so a test
 * that depends on a location reports it first.
 */
import { type Backend, startBackend } from './server';

let backend: Backend;
/** Session cookies of two phones with the same account. */
const cookies: string[] = [];

async function post(path: string, body: object, cookie = cookies[0] ?? '') {
  const init = { method: 'POST', headers: { cookie }, body: JSON.stringify(body) };
  return (await fetch(backend.url + path, init)).json();
}

beforeAll(async () => {
  backend = await startBackend({ port: 0 });
  for (let phone = 0; phone < 2; phone += 1) {
    const reply = await fetch(`${backend.url}/control/signIn`, { method: 'POST', body: '{}' });
    cookies.push(reply.headers.get('set-cookie') ?? '');
  }
});
afterAll(() => backend.close());

test.each([
  ['a state without restrictions', { lat: 19.07, lng: 72.87 }, 'none', 'Maharashtra', 'India'],
  ['a blocked state', { lat: 26.1, lng: 91.7 }, 'full', 'Assam', 'India'],
  ['a state without paid games', { lat: 27.33, lng: 88.61 }, 'partial', 'Sikkim', 'India'],
  ['another country', { lat: 51.5, lng: -0.1 }, 'full', 'Abroad', 'Abroad'],
])(
  'a location in %s is recognised with its restrictions',
  async (_, position, blockType, state, country) => {
    const { data } = await post('/api/user/locationV2', position);
    expect(data).toMatchObject({ blockType, state, country });
    // `casual` is only in the full list of flows: a partial block leaves login, deposit and
    // withdraw, a full block nothing.
    expect(data.allowedFlows.includes('casual')).toBe(blockType === 'none');
  },
);

test('a phone in a blocked state can’t join paid games, even if another phone of the account can', async () => {
  const join = async (cookie: string) =>
    (await post('/api/casual/v3/battleJoin', { id: 5002 }, cookie)).data.message;
  const [blocked = '', allowed = ''] = cookies;
  await post('/api/user/locationV2', { lat: 26.1, lng: 91.7 }, blocked);
  await post('/api/user/locationV2', { lat: 19.07, lng: 72.87 }, allowed);
  // Battle 5002 costs 10 rupees. The allowed phone reported last, so a region kept per account
  // would let this one join, too.
  expect(await join(blocked)).toBe('Cash games are not allowed where you are');
  expect(await join(allowed)).toBeUndefined();
});
