/*
 * Tests sign-in, sessions and account blocking by sending requests to an in-memory app, without a
 * network. The usual path is a nonce, a proof made from it, a request for a code, the code itself
 * from a control command, and then a session cookie that later calls pass on. Accounts live in
 * module state that the tests share, so each test uses phone numbers of its own.
 */
import { createHash } from 'node:crypto';
import { Hono } from 'hono';
import { authRoutes } from './auth';
import { moveClock } from './clock';
import { controlRoutes } from './control';
import { externalServiceRoutes } from './externalServices';
import { profileRoutes } from './profile';

// The SMS text goes to the console, so this keeps it out of the test output.
jest.spyOn(console, 'log').mockImplementation();
const app = new Hono();
authRoutes(app);
profileRoutes(app);
controlRoutes(app);
externalServiceRoutes(app);

/** App-Type header of all requests. */
let appType = 'rara_paid';

/**
 * The presence of a body selects POST, so a POST without fields must pass an empty object. The
 * header is read from `appType` at the time of the call.
 */
async function call(path: string, body?: object, cookie = '') {
  const reply = await app.request(path, {
    method: body ? 'POST' : 'GET',
    headers: { cookie, 'App-Type': appType },
    body: body && JSON.stringify(body),
  });
  const { status, data } = await reply.json();
  // A reply without errors leaves both `code` and `message` undefined.
  const { code, message } = status?.errors[0] ?? {};
  return { http: reply.status, data, code, message, cookie: reply.headers.get('set-cookie') ?? '' };
}

async function requestCode(mobile: string, proof?: string) {
  const { data: nonce } = await call('/api/auth/token');
  // The proof is the SHA-256 hash of the nonce and a fixed suffix. A caller can pass an earlier
  // proof instead to test that it is refused, and then the new nonce stays unused.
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

test('a player counts as new until the app has used a session, and then keeps the same account', async () => {
  const phone = '9800000001';
  await requestCode(phone);
  // The reply to the first sign-in is lost.
  await enter(phone, await codeOf(phone));
  // No session has been used so far, so the second sign-in must still report a new player although
  // the account already exists.
  await requestCode(phone);
  const first = await enter(phone, await codeOf(phone));
  expect(first).toMatchObject({ http: 200, data: { isNewToBrand: true, mobile: phone } });
  const session = await call('/api/user/session', undefined, first.cookie);
  expect(session.data).toMatchObject({ loggedInUserId: first.data.userId, sid: first.data.sid });

  await call('/api/auth/logout', {}, first.cookie);
  expect(await call('/api/user/session', undefined, first.cookie)).toMatchObject({ data: null });
  await requestCode(phone);
  const second = await enter(phone, await codeOf(phone));
  expect(second.data).toMatchObject({ isNewToBrand: false, userId: first.data.userId });
});

test('a sign-in code is refused after its first use, after five wrong attempts, and after ten minutes', async () => {
  const phone = '9800000002';
  await requestCode(phone);
  const code = await codeOf(phone);
  // The wrong code must differ from the real one, which could itself be 0000.
  const wrong = code === '0000' ? '1111' : '0000';
  const answers = [];
  for (const otp of [wrong, wrong, wrong, wrong, wrong, code]) {
    answers.push((await enter(phone, otp)).message);
  }
  expect(answers.slice(0, 4)).toEqual(Array(4).fill(expect.stringContaining('Wrong code')));
  // The fifth wrong attempt already gets this message, and so does the sixth attempt, although its
  // code is right.
  expect(answers.slice(4)).toEqual(Array(2).fill(expect.stringContaining('Too many')));

  await requestCode(phone);
  const next = await codeOf(phone);
  expect((await enter(phone, next)).http).toBe(200);
  expect(await enter(phone, next)).toMatchObject({ http: 400 });

  await requestCode(phone);
  const late = await codeOf(phone);
  // Eleven minutes is just past the ten for which a code is valid.
  moveClock(11 * 60_000);
  expect((await enter(phone, late)).message).toContain('no longer valid');
});

test('each request for a sign-in code needs a new proof', async () => {
  const { http, authToken } = await requestCode('9800000003');
  expect(http).toBe(200);
  expect(await requestCode('9800000003', authToken)).toMatchObject({ http: 400 });
});

test('a phone only gets push messages for the player who is signed in on it now', async () => {
  await app.request('/push/phone');
  const [first, next] = ['9800000004', '9800000005'];
  const signIn = async (mobile: string) => {
    await requestCode(mobile);
    return enter(mobile, await codeOf(mobile), 'phone');
  };
  // Sends a message to both players and returns the two results in the order first, next. So [1,
  // 0] means that only the first player was reached.
  const receivers = () =>
    Promise.all([first, next].map((mobile) => control('message', { mobile, title: 'Hello' })));
  // This player is signed in, but no phone is registered for push messages.
  await control('signIn', { mobile: next });
  const { cookie } = await signIn(first);
  expect(await receivers()).toEqual([1, 0]);
  await call('/api/auth/logout', {}, cookie);
  expect(await receivers()).toEqual([0, 0]);
  // The previous player's session ends without a sign-out.
  await signIn(first);
  await signIn(next);
  expect(await receivers()).toEqual([0, 1]);
});

test.each([
  ['locked', 103],
  ['deleted', 104],
])('a %s account gets no sign-in code, and its open session ends', async (as, code) => {
  // The error code completes the phone number, such as 9800000103, which gives each case an
  // account of its own.
  const phone = `9800000${code}`;
  await requestCode(phone);
  const { cookie } = await enter(phone, await codeOf(phone));
  await control('block', { mobile: phone, as });
  expect((await call('/api/user/session', undefined, cookie)).data).toBeNull();
  expect(await requestCode(phone)).toMatchObject({ http: 400, code });
});

test('deleting the account in the free build ends only its own sessions, and takes only the credits', async () => {
  const phone = '9800000106';
  const signIn = async () => {
    await requestCode(phone);
    return (await enter(phone, await codeOf(phone))).cookie;
  };
  // This session must be opened while `appType` is still the paid app. Its cookie is used again
  // after the deletion to show that the session survived.
  const paidApp = await signIn();
  const profile = () => call('/bfm/api/getcashprofile', undefined, paidApp);
  const { data: before } = await profile();
  expect(before).toMatchObject({ cshBl: 750.5, dcsBl: 120, dspnm: 'Player0106' });

  appType = 'rara_playstore';
  // Two sessions are needed to show that a deletion sent from one of them also ends the other.
  const freeApps = [await signIn(), await signIn()];
  for (const cookie of freeApps) {
    expect((await call('/api/user/session', undefined, cookie)).data).not.toBeNull();
  }
  await call('/api/user/playstore/delete', {}, freeApps[0]);
  for (const cookie of freeApps) {
    expect((await call('/api/user/session', undefined, cookie)).data).toBeNull();
  }
  expect(await requestCode(phone)).toMatchObject({ http: 400, code: 104 });

  // `appType` is shared by the whole module, so it has to be switched back before the checks of
  // the paid app.
  appType = 'rara_paid';
  // Only the credits drop, from 120 to 0. Every other field, including the cash of 750.5, must
  // equal the earlier profile.
  expect((await profile()).data).toEqual({ ...before, dcsBl: 0 });
  expect(await requestCode(phone)).toMatchObject({ http: 200 });
});
