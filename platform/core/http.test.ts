/*
 * Runs the client on a fake clock against an axios adapter that answers from a script. A test
 * queues replies in `mockReplies`, and an attempt, retries included, takes the next one, so a
 * reply left over means that no further attempt was made. The adapter logs attempts in `mockSent`,
 * and the reducer logs store actions in `dispatched`. `beforeEach` has to empty this shared state,
 * or a leftover reply would answer a request of the next test.
 */
import { getDeviceInfo } from '@device/phone/deviceInfo';
import type { AxiosAdapter } from 'axios';
import { createStore } from 'redux';
import { get, post } from './http';
import { KivoraPlatform } from './registry';
import { getErrorMessage } from './reply';
import { setRetryRules } from './retryRules';
import { showToastMessage } from './utils/messages';

interface Reply {
  status: number;
  data?: unknown;
  delay?: number;
}

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables whose names
 * begin with `mock`, so these two have to keep that prefix.
 */
const mockReplies: Reply[] = [];
const mockSent: { time: number; headers: Record<string, string> }[] = [];

jest.mock('axios', () => {
  const axios = jest.requireActual('axios');
  const adapter: AxiosAdapter = async (config) => {
    mockSent.push({ time: Date.now(), headers: { ...config.headers } as Record<string, string> });
    const reply = mockReplies.shift();
    if (!reply) {
      // No reply: the request hangs until the client aborts it.
      return new Promise((_, reject) => {
        config.signal?.addEventListener?.('abort', () => reject(new axios.CanceledError()));
      });
    }
    if (reply.delay) {
      await new Promise((done) => setTimeout(done, reply.delay));
    }
    const response = { ...reply, data: reply.data ?? '', statusText: '', headers: {}, config };
    if (reply.status === 0) {
      throw new axios.AxiosError('Network Error', 'ERR_NETWORK', config);
    }
    // axios leaves the status check to its adapters, so this one has to reject by itself.
    if (reply.status < 200 || reply.status > 299) {
      throw new axios.AxiosError('Refused', 'ERR_BAD_RESPONSE', config, null, response);
    }
    return response;
  };
  // `axios.create` copies the defaults, so this has to be set before `http.ts` creates its client.
  // A call with `needCredential: false` passes an adapter of its own and would bypass this one.
  axios.default.defaults.adapter = adapter;
  return axios;
});
jest.mock('./utils/messages');

const dispatched: unknown[] = [];
let sessionId = '';

beforeEach(() => {
  sessionId = '';
  jest.useFakeTimers();
  mockReplies.length = 0;
  mockSent.length = 0;
  dispatched.length = 0;
  setRetryRules(() => ({}));
  KivoraPlatform.setStoreInstance(
    createStore((_, action) => {
      dispatched.push(action);
      return { splashStore: {}, authStore: { sessionId } };
    }),
  );
  // Redux sends an initial action while it creates the store, and the reducer has logged it.
  dispatched.length = 0;
  KivoraPlatform.initialize({
    ...KivoraPlatform.platformConfig,
    appTypeMapping: { [getDeviceInfo().bundleId]: { appType: 'rara_paid', appTypeId: 12 } },
    bundleVersion: '62',
  });
});
afterEach(() => jest.useRealTimers());

async function waitFor<Result>(call: Promise<Result>): Promise<Result> {
  await jest.advanceTimersByTimeAsync(70_000);
  return call;
}

const refusal = (code: number | string, data?: unknown) => ({
  status: { success: false, errors: [{ code, message: 'No', data }] },
});
const shutDown = { type: 'UPDATE_DIALOG_STATE', dialogState: { type: 'APP_SHUT_DOWN' } };

test('a GET is retried after growing pauses, and only the last failure opens the shutdown dialog', async () => {
  mockReplies.push({ status: 503 }, { status: 503 }, { status: 200, data: { ok: true } });
  expect(await waitFor(get({ url: 'a' }))).toMatchObject({ success: true, body: { ok: true } });
  const [first = 0, second = 0, third = 0] = mockSent.map(({ time }) => time);
  // The pause is the number of the retry times 800 ms: 1 × 800, then 2 × 800. The replies have no
  // delay of their own, so the differences are exact.
  expect([second - first, third - second]).toEqual([800, 1600]);
  expect(dispatched).toEqual([]);

  // The third 503 is final after two retries, and the queued 200 stays unused. `send` reacts to
  // the outcome of the whole call, so the earlier failures open no dialog.
  mockReplies.push({ status: 503 }, { status: 503 }, { status: 503 }, { status: 200 });
  expect((await waitFor(get({ url: 'a' }))).success).toBe(false);
  expect(dispatched).toEqual([shutDown]);
});

// Each case fails a different part of `retryCondition`: the method, the list of statuses, and the
// presence of a response. The queued 200 would turn an unwanted retry into a success.
test.each([
  ['a POST after status 503', () => post({ url: 'a' }), 503],
  ['a GET after status 500', () => get({ url: 'a' }), 500],
  ['a GET after a network failure', () => get({ url: 'a' }), 0],
])('%s is not retried', async (_, call, status) => {
  mockReplies.push({ status }, { status: 200 });
  expect((await waitFor<{ success: boolean }>(call())).success).toBe(false);
  expect(mockSent).toHaveLength(1);
});

test('the configured number of retries may be a string', async () => {
  setRetryRules(() => ({ retryCount: { default: '1' } }));
  mockReplies.push({ status: 504 }, { status: 504 }, { status: 200 });
  expect((await waitFor(get({ url: 'a' }))).success).toBe(false);
  expect(mockSent).toHaveLength(2);
});

test('the timeout covers the whole call, including the pause before a retry', async () => {
  // The 503 arrives at once and the retry is due 800 ms later, so the timeout of 500 ms falls into
  // the pause and the adapter sees no second request.
  mockReplies.push({ status: 503 });
  const result = await waitFor(get({ url: 'a', timer: 500 }));
  expect(result).toMatchObject({
    errorCode: 400,
    errorMessage: 'Something went wrong. Try again',
  });
  expect(mockSent).toHaveLength(1);
});

test('a call that is cancelled fails at once', async () => {
  const abort = new AbortController();
  const call = get({ url: 'a', signal: abort.signal });
  await jest.advanceTimersByTimeAsync(10);
  abort.abort();
  expect((await call).success).toBe(false);
  expect(jest.getTimerCount()).toBe(0);
});

function signIn(id: string): void {
  // The reducer reads this variable while it handles an action, so the store keeps the old session
  // until the dispatch below.
  sessionId = id;
  KivoraPlatform.getStoreInstance()?.dispatch({ type: 'SIGN_IN' });
  dispatched.length = 0;
}

test.each([
  ['a refusal with code 401', { status: 200, data: refusal(401) }],
  ['a failure that would be retried', { status: 503 }],
  ['a network failure', { status: 0 }],
])('after a sign-out, %s reaches neither the caller nor the store', async (_, reply) => {
  const onSettled = jest.fn();
  signIn('sid-1');
  // Both replies are due at 100 ms and the session changes at 50 ms, while the requests are under
  // way. The order of the two calls below decides which one takes which reply.
  mockReplies.push({ ...reply, delay: 100 }, { status: 200, data: 'file', delay: 100 });
  void get({ url: 'a' }).then(onSettled, onSettled);
  void get({ url: 'file', ignoresSession: true }).then(onSettled, onSettled);
  await jest.advanceTimersByTimeAsync(50);
  signIn('sid-2');
  await jest.advanceTimersByTimeAsync(5000);
  expect(onSettled.mock.calls).toEqual([[expect.objectContaining({ body: 'file' })]]);
  expect(dispatched).toEqual([]);
  // In the 503 case a retry is due at 900 ms, but the request interceptor cancels it because the
  // session is over.
  expect(mockSent).toHaveLength(2);
  expect(jest.getTimerCount()).toBe(0);
});

test('a call from before the sign-in returns its reply, and its code 401 does not sign the player out', async () => {
  // `get` reads the session before it returns, so this call begins with an empty one and `isOver`
  // stays false. The request reaches the adapter later, which leaves time to queue the reply.
  const call = get({ url: 'a' });
  signIn('sid-1');
  mockReplies.push({ status: 200, data: refusal(401) });
  expect(await waitFor(call)).toMatchObject({ success: true });
  expect(dispatched).toEqual([]);
});

test('error codes 401, 412 and 418 take effect before the caller gets the reply', async () => {
  mockReplies.push({ status: 200, data: refusal(401) });
  expect(await waitFor(get({ url: 'a' }))).toMatchObject({ success: true, body: refusal(401) });
  expect(dispatched).toEqual([{ type: 'LOGOUT_USER', payload: { sessionExpired: true } }]);

  dispatched.length = 0;
  mockReplies.push({ status: 200, data: refusal('412', { message: 'Update' }) });
  await waitFor(get({ url: 'a' }));
  expect(dispatched).toEqual([{ type: 'SERVER_APP_UPDATE', payload: { message: 'Update' } }]);

  dispatched.length = 0;
  mockReplies.push({ status: 200, data: refusal(418) });
  await waitFor(get({ url: 'a' }));
  expect(dispatched).toEqual([shutDown]);
});

test('several requests that an expired session refuses show a single toast', async () => {
  jest.mocked(showToastMessage).mockClear();
  mockReplies.push({ status: 200, data: refusal(401) }, { status: 200, data: refusal(401) });
  await waitFor(Promise.all([get({ url: 'a' }), get({ url: 'b' })]));
  expect(jest.mocked(showToastMessage).mock.calls).toEqual([['Session got expired']]);
});

test('null values are removed from replies', async () => {
  // The body is a string because axios applies the reviver `withoutNull` while it parses JSON; an
  // object would pass through unchanged.
  mockReplies.push({ status: 200, data: '{"data":{"count":null,"games":[null]}}' });
  const body = { data: { games: [] } };
  expect(await waitFor(get({ url: 'a' }))).toStrictEqual({ success: true, status: 200, body });
});

test('a caller can set the content type, but not replace the headers that identify the app', async () => {
  mockReplies.push({ status: 200 });
  // `transmit` lets the caller's headers replace its defaults, but the interceptor sets the app's
  // own headers afterwards, so those win.
  const headers = { 'App-Type': 'mine', 'Content-Type': 'application/octet-stream' };
  await waitFor(post({ url: 'a', data: new Uint8Array([1]), headers }));
  expect(mockSent[0]?.headers).toMatchObject({
    'App-Type': 'rara_paid',
    'User-Agent': expect.stringContaining('; android/'),
    'Bundle-Version': '62',
    'Content-Type': 'application/octet-stream',
  });
});

test.each([
  [refusal(1, 'Detail'), undefined, 'Detail'],
  [refusal(1, ['One', 'Two']), undefined, 'One, Two'],
  [refusal(1, ''), undefined, 'No'],
  [undefined, 'Network Error', 'Please check your internet connection and try again.'],
  [{ status: { errors: [] } }, 'Refused', 'Something went wrong. Try again'],
])('getErrorMessage for the body %j and the error %s returns "%s"', (body, errorText, message) => {
  expect(getErrorMessage(body, errorText)).toBe(message);
});
