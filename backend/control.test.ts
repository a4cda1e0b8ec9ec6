/*
 * Sends control commands to a running backend over HTTP, and checks their replies and what they
 * leave behind. The tests share one backend and its state, so those that sign a player in use
 * mobile numbers of their own and compare with values read beforehand.
 */
import { type Backend, startBackend } from './server';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ port: 0 });
});
afterAll(() => backend.close());

/**
 * Strings are sent unchanged, so that a test can send broken JSON. The default empty body counts
 * as no options.
 */
async function control(name: string, body: string | object = '') {
  const text = typeof body === 'string' ? body : JSON.stringify(body);
  const reply = await fetch(`${backend.url}/control/${name}`, { method: 'POST', body: text });
  return { status: reply.status, answer: await reply.json() };
}

test.each<[string, string | object, string]>([
  ['fail', '{path: "api/banners", late: true}', 'JSON'],
  ['fail', '[]', 'JSON'],
  ['fail', { path: 'api/banners', late: 'true' }, 'late'],
  ['fail', { path: 'api/banners', status: 42 }, 'status'],
  ['fail', { pat: 'api/banners' }, 'pat'],
  ['clock', { move: '1h' }, 'move'],
  ['matchmaking', { computersAfter: '300' }, 'computersAfter'],
  ['matchmaking', { rules: { turn: 1 } }, 'turn'],
  ['push', { bytes: [], userId: 7 }, '7'],
  ['money', { mobile: '9000000888', deposit: 5 }, '9000000888'],
  ['location', { mobile: '9000000888', state: 'Assam' }, '9000000888'],
  ['league', { id: 1, state: 'LIVE_TIME' }, '1'],
])('the command "%s" refuses %j with a reason, and changes nothing', async (name, body, reason) => {
  const { status, answer } = await control(name, body);
  expect([status, answer.error]).toEqual([400, expect.stringContaining(reason)]);
  // A fault queued by a refused "fail" would make this request fail, for example with status 500.
  expect((await fetch(`${backend.url}/api/banners`)).status).toBe(200);
  // Without options, "clock" moves the time by 0 and returns it. The tolerance covers the time
  // that the requests take, while a move by an hour would exceed it.
  expect(Math.abs((await control('clock')).answer - Date.now())).toBeLessThan(5000);
});

test('the command "money" takes and returns rupees', async () => {
  const mobile = '9000000889';
  await control('signIn', { mobile });
  // Without amounts, the command only reports the balance. The test compares differences, so it
  // doesn't depend on what a new account starts with.
  const { answer: before } = await control('money', { mobile });
  const { answer: after } = await control('money', { mobile, deposit: 250, credits: 0.5 });
  expect([after.deposit - before.deposit, after.credits - before.credits]).toEqual([250, 0.5]);
});

// Each case pairs a valid deposit of 250 with a bad amount, so a command that booked amounts one
// by one before checking them all would change the wallet.
test.each([
  ['a string', { deposit: 250, credits: '250' }],
  ['more than the player has won', { deposit: 250, prize: 20, withdrawal: 21 }],
])('the command "money" adds no transaction at all if one amount is %s', async (_, amounts) => {
  const mobile = '9000000890';
  await control('signIn', { mobile });
  const { answer: before } = await control('wallet', { mobile });
  expect((await control('money', { mobile, ...amounts })).status).toBe(400);
  expect((await control('wallet', { mobile })).answer).toEqual(before);
});

test.each([
  ['block', { as: null }],
  ['location', { state: null }],
])('the command "%s" treats null like an option that was left out', async (name, options) => {
  const mobile = '9000000891';
  await control('signIn', { mobile });
  expect((await control(name, { mobile, ...options })).status).toBe(200);
});
