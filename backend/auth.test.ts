import { createHash } from 'node:crypto';
import { Hono } from 'hono';
import { authRoutes } from './auth';
import { moveClock } from './clock';
import { controlRoutes } from './control';
import { externalServiceRoutes } from './externalServices';

jest.spyOn(console, 'log').mockImplementation();
const app = new Hono();
authRoutes(app);
controlRoutes(app);
externalServiceRoutes(app);

async function call(path: string, body?: object, cookie = '') {
  const reply = await app.request(path, {
    method: body ? 'POST' : 'GET',
    headers: { cookie },
    body: body && JSON.stringify(body),
  });
  const { status, data } = await reply.json();
  const { code, message } = status?.errors[0] ?? {};
  return { http: reply.status, data, code, message, cookie: reply.headers.get('set-cookie') ?? '' };
}

async function askForCode(mobile: string, proof?: string) {
  const { data: nonce } = await call('/api/auth/token');
  const authToken = proof ?? createHash('sha256').update(`${nonce}|unsigned`).digest('hex');
  const sent = await call('/api/auth/v4/getOTP', { verificationChannel: '2', mobile, authToken });
  return { ...sent, authToken };
}

async function control(name: string, options: object) {
  const reply = await app.request(`/control/${name}`, {
    method: 'POST',
    body: JSON.stringify(options),
  });
  return reply.json();
}

const codeOf = (mobile: string): Promise<string> => control('code', { mobile });
const enter = (phone: string, otp: string, device_id = '') =>
  call('/api/auth/validateOTP', { phone, otp, device_id });

test('a new player signs in by code, keeps the session, and is known the next time', async () => {
  const phone = '9800000001';
  await askForCode(phone);
  // Its answer gets lost.
  await enter(phone, await codeOf(phone));
  await askForCode(phone);
  const first = await enter(phone, await codeOf(phone));
  expect(first).toMatchObject({ http: 200, data: { isNewToBrand: true, mobile: phone } });
  const session = await call('/api/user/session', undefined, first.cookie);
  expect(session.data).toMatchObject({ loggedInUserId: first.data.userId, sid: first.data.sid });

  await call('/api/auth/logout', {}, first.cookie);
  expect(await call('/api/user/session', undefined, first.cookie)).toMatchObject({ data: null });
  await askForCode(phone);
  const second = await enter(phone, await codeOf(phone));
  expect(second.data).toMatchObject({ isNewToBrand: false, userId: first.data.userId });
});

test('a code serves once, a few wrong tries use it up, and it runs out', async () => {
  const phone = '9800000002';
  await askForCode(phone);
  const code = await codeOf(phone);
  const wrong = code === '0000' ? '1111' : '0000';
  const answers = [];
  for (const otp of [wrong, wrong, wrong, wrong, wrong, code]) {
    answers.push((await enter(phone, otp)).message);
  }
  expect(answers.slice(0, 4)).toEqual(Array(4).fill(expect.stringContaining('Wrong code')));
  expect(answers.slice(4)).toEqual(Array(2).fill(expect.stringContaining('Too many')));

  await askForCode(phone);
  const next = await codeOf(phone);
  expect((await enter(phone, next)).http).toBe(200);
  expect(await enter(phone, next)).toMatchObject({ http: 400 });

  await askForCode(phone);
  const late = await codeOf(phone);
  moveClock(11 * 60_000);
  expect((await enter(phone, late)).message).toContain('no longer valid');
});

test('a request for a code needs a proof of its own', async () => {
  const { http, authToken } = await askForCode('9800000003');
  expect(http).toBe(200);
  expect(await askForCode('9800000003', authToken)).toMatchObject({ http: 400 });
});

test('a phone gets the messages of who is signed in on it, and of nobody who was', async () => {
  await app.request('/push/phone');
  const [first, next] = ['9800000004', '9800000005'];
  const signIn = async (mobile: string) => {
    await askForCode(mobile);
    return enter(mobile, await codeOf(mobile), 'phone');
  };
  const receivers = () =>
    Promise.all([first, next].map((mobile) => control('message', { mobile, title: 'Hello' })));
  // Somebody without a phone.
  await control('signIn', { mobile: next });
  const { cookie } = await signIn(first);
  expect(await receivers()).toEqual([1, 0]);
  await call('/api/auth/logout', {}, cookie);
  expect(await receivers()).toEqual([0, 0]);
  // A session may end without a sign-out.
  await signIn(first);
  await signIn(next);
  expect(await receivers()).toEqual([0, 1]);
});

test.each([
  ['locked', 103],
  ['deleted', 104],
])('a %s account gets no code and loses its session', async (as, code) => {
  const phone = `98000001${code}`.slice(0, 10);
  await askForCode(phone);
  const { cookie } = await enter(phone, await codeOf(phone));
  await control('block', { mobile: phone, as });
  expect((await call('/api/user/session', undefined, cookie)).data).toBeNull();
  expect(await askForCode(phone)).toMatchObject({ http: 400, code });
});
