/*
 * Tests the client, tokens, configuration, event log and error conversion together, with only the
 * servers replaced. Each request ends in the mock of `axios.request`, which records it in `calls`
 * and lets `serve` decide the reply. A test must therefore set `serve` before its first request.
 * Only `calls` and the key-value store are cleared between tests, so tests with fake timers switch
 * back to real ones at their end.
 */
import { keyValueStore } from '@device/store/storage';
import axios, { AxiosError, type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { addAuthInterceptor, addSessionInterceptor, fetchUserData } from './accessToken';
import { createApiClient } from './apiClient';
import { getConfigDetails } from './configuration';
import { EventHandler } from './EventHandler';
import { parseError } from './parseError';
import { session } from './session';

type ServerReply = { status?: number; data?: unknown } | undefined;

let serve: (request: AxiosRequestConfig) => ServerReply | Promise<ServerReply>;
const calls: AxiosRequestConfig[] = [];

/** Replaces all servers. If `serve` returns nothing, the request gets no reply. */
jest.spyOn(axios, 'request').mockImplementation(async (request) => {
  // Recorded before the reply is known, so `calls` counts every attempt, including failed ones and
  // retries.
  calls.push(request);
  const { status = 200, data = {} } = (await serve(request)) ?? { status: 0 };
  const reply = { status, data, config: request } as AxiosResponse;
  if (status !== 200) {
    // Status 0 gives an error without a response, which the client treats as a lost reply and
    // repeats. Any other status except 200 becomes a refusal with a response.
    throw new AxiosError('failed', '', request as never, undefined, status ? reply : undefined);
  }
  return reply;
});

const callsTo = (end: string) => calls.filter(({ url }) => url?.endsWith(end));
/**
 * Enough for work that waits for promises only. Under fake timers `setImmediate` is faked as well,
 * so those tests advance the clock instead.
 */
const flushPromises = () => new Promise(setImmediate);
/**
 * The last part makes tokens of the same user differ: `tokenOf('1', 1)` ends in `.1`, and its
 * successor in `.2`.
 */
const tokenOf = (userId: string, number = 0) => `a.${btoa(JSON.stringify({ userId }))}.${number}`;

beforeEach(async () => {
  calls.length = 0;
  await keyValueStore.clear();
});

test('an expired token is renewed once for all requests that were refused because of it', async () => {
  let valid = 1;
  serve = ({ url, headers }) => {
    if (url?.endsWith('/generate') || url?.endsWith('/refresh')) {
      return { data: { data: { accessToken: tokenOf('1', valid) } } };
    }
    const isValid = headers?.['X-Access-Token'] === tokenOf('1', valid);
    return isValid ? { data: 'done' } : { status: 401, data: { status: { code: 4003 } } };
  };
  await fetchUserData('session', 6, 6);
  const client = createApiClient('');
  addAuthInterceptor(client);
  // From here on the server refuses token 1 with code 4003, so all three requests fail at first
  // and need token 2.
  valid = 2;
  const replies = await Promise.all(['/a', '/b', '/c'].map((url) => client.request({ url })));
  expect(replies.map(({ data }) => data)).toEqual(['done', 'done', 'done']);
  expect(callsTo('/refresh')).toHaveLength(1);
});

/** A server that replaces a token when it renews it. Each reply to a renewal is lost. */
function losingRenewals() {
  const refusal = (code: number) => ({ status: 401, data: { status: { code } } });
  const server = { valid: 0, isExpired: false };
  serve = ({ url, headers }) => {
    if (url?.endsWith('/generate')) {
      server.valid += 1;
      server.isExpired = false;
      return { data: { data: { accessToken: tokenOf('1', server.valid) } } };
    }
    // Must come before the renewal branch. The first renewal with token 1 makes token 2 valid, but
    // the reply is lost. A repeated renewal still carries token 1 and gets 4002, so only
    // `/generate` can supply a usable token.
    if (headers?.['X-Access-Token'] !== tokenOf('1', server.valid)) {
      return refusal(4002);
    }
    if (url?.endsWith('/refresh')) {
      server.valid += 1;
      return undefined;
    }
    return server.isExpired ? refusal(4003) : { data: 'done' };
  };
  return server;
}

test('after a lost renewal all requests succeed, and new ones wait for the new token', async () => {
  jest.useFakeTimers();
  const server = losingRenewals();
  await fetchUserData('session', 6, 6);
  const client = createApiClient('');
  addAuthInterceptor(client);
  server.isExpired = true;
  const replies = [client.request({ url: '/first' })];
  // Long enough for the refusal of `/first` and the lost renewal, but too short for a retry, which
  // waits at least 200 ms. The next request therefore starts in the middle of the renewal.
  await jest.advanceTimersByTimeAsync(10);
  replies.push(client.request({ url: '/during-renewal' }));
  await jest.advanceTimersByTimeAsync(5000);
  expect((await Promise.all(replies)).map(({ data }) => data)).toEqual(['done', 'done']);
  // A second call would mean that the request had gone out with the old token instead of waiting.
  expect(callsTo('/during-renewal')).toHaveLength(1);

  // The server has replaced the token, and the app has given up waiting for the reply.
  server.valid += 1;
  expect((await client.request({ url: '/later' })).data).toBe('done');
  jest.useRealTimers();
});

test('a request that waits for a new token is not sent if the user signs out meanwhile', async () => {
  jest.useFakeTimers();
  const server = losingRenewals();
  await fetchUserData('session', 6, 6);
  const client = createApiClient('');
  addAuthInterceptor(client);
  server.isExpired = true;
  // Not awaited, because a request that has lost its relevance never settles, and the test would
  // hang.
  void client.request({ url: '/first' });
  await jest.advanceTimersByTimeAsync(10);
  void client.request({ url: '/bank', method: 'post' });
  session.end();
  // The new session has a valid token, with which the waiting request could be sent in the name of
  // the wrong user. Without this sign-in the test would prove less.
  await fetchUserData('other session', 6, 6);
  await jest.advanceTimersByTimeAsync(5000);
  expect(callsTo('/bank')).toHaveLength(0);
  jest.useRealTimers();
});

test.each([
  ['is not repeated', { status: 503 }],
  ['returns no result', { data: 'refused' }],
])('after a sign-out, a request of the previous user %s', async (_, reply) => {
  jest.useFakeTimers();
  serve = ({ url }) =>
    url?.endsWith('/generate')
      ? { data: { data: { accessToken: tokenOf('1') } } }
      : new Promise((done) => setTimeout(() => done(reply), 100));
  await fetchUserData('session', 6, 6);
  const client = createApiClient('');
  addAuthInterceptor(client);
  const onSettled = jest.fn();
  // PUT is idempotent, so a 503 would normally be repeated up to 3 times, with 4 calls well within
  // the 5 seconds below. A POST would show one call even without the sign-out.
  client.request({ url: '/bank', method: 'put' }).then(onSettled, onSettled);
  // Lets the request reach the server before the session ends. Its reply follows 100 ms later,
  // when the other user is signed in.
  await jest.advanceTimersByTimeAsync(0);
  session.end();
  await fetchUserData('other session', 6, 6);
  await jest.advanceTimersByTimeAsync(5000);
  expect(callsTo('/bank')).toHaveLength(1);
  expect(onSettled).not.toHaveBeenCalled();
  jest.useRealTimers();
});

test('a refused client token ends the session, unless the request is from the previous user', async () => {
  let user = '1';
  // Replaced when a request arrives at the server. Until then it does nothing, hence the flush
  // before each call of `refuse`.
  let refuse = () => {};
  serve = ({ url }) =>
    url?.endsWith('/generate')
      ? { data: { data: { accessToken: tokenOf(user) } } }
      : new Promise((done) => {
          refuse = () => done({ status: 401, data: { status: { code: 4001 } } });
        });
  const client = createApiClient('');
  addAuthInterceptor(client);
  const onEnd = jest.fn();
  addSessionInterceptor(client, onEnd);
  await fetchUserData('session', 6, 6);

  void client.request({ url: '/bank' });
  await flushPromises();
  session.end();
  user = '2';
  await fetchUserData('other session', 6, 6);
  refuse();
  await flushPromises();
  expect(onEnd).not.toHaveBeenCalled();

  const current = client.request({ url: '/bank' });
  await flushPromises();
  refuse();
  // This request belongs to the current session, so its promise does settle. The client doesn't
  // repeat a 401 by itself, so a single refusal is enough.
  await expect(current).rejects.toBeDefined();
  expect(onEnd).toHaveBeenCalledTimes(1);
});

test('a stored configuration is used at once and updated for the next call, a damaged one is ignored', async () => {
  const read = () => getConfigDetails<string>('texts', 'sdk', 6, 6);
  // Cut off in the middle, so parsing fails and the first read has to load version 1 from the
  // server, which also overwrites the damaged copy.
  await keyValueStore.set('texts@sdk', '{"version":1,"configDet');
  let version = 1;
  serve = ({ url }) => {
    const data = url?.endsWith('getActiveVersion')
      ? { activeVersion: version }
      : { sdkConfigList: [{ version, configDetails: `texts ${version}` }] };
    // The outer `data` is the HTTP body, the inner one the server's own envelope.
    return { data: { data } };
  };
  expect(await read()).toBe('texts 1');
  version = 2;
  expect(await read()).toBe('texts 1');
  // The second read returned the stored version 1 while version 2 was still being loaded. The
  // third read finds it only once that background update has been saved.
  await flushPromises();
  expect(await read()).toBe('texts 2');
});

describe('the event log', () => {
  // Contains the records of every upload attempt, so a record that was sent twice appears twice.
  const sent = () =>
    callsTo('/logs').flatMap(({ data }): { message: string; recordId: string }[] => data.data);
  const messages = () => sent().map(({ message }) => message);
  /** Opens the log as after a restart of the app. */
  const open = async () => {
    // The store isn't cleared within a test, so a new instance finds what an earlier one has
    // saved.
    const log = new EventHandler();
    await log.initialize();
    return log;
  };

  test('uploads unsent records after a restart, and repeats records only with the same id', async () => {
    serve = () => undefined;
    const log = await open();
    log.emitInfoEvent('one');
    log.emitInfoEvent('two');
    await flushPromises();

    serve = () => ({});
    const next = await open();
    await next.pushLogs();
    expect(messages()).toEqual(['one', 'two']);
    await flushPromises();
    await (await open()).pushLogs();
    expect(messages()).toHaveLength(2);

    // The first log doesn't know about the upload, like an app that was closed right after it.
    await log.pushLogs();
    // Records may arrive twice, but the repeated ones keep their ids, so the set still has 2
    // entries.
    expect(new Set(sent().map(({ recordId }) => recordId)).size).toBe(2);
  });

  test('uploads all records that were added during an upload with the next batch', async () => {
    let sendReply = () => {};
    serve = () =>
      new Promise((done) => {
        sendReply = () => done({});
      });
    const log = await open();
    log.emitInfoEvent('first');
    const sending = log.pushLogs();
    // The upload must have reached the server by now. Otherwise `sendReply` would still be the
    // empty function, and the records below would be added before the upload instead of during it.
    await flushPromises();
    const later = Array.from({ length: 29 }, (_, index) => `later ${index}`);
    for (const message of later) {
      log.emitInfoEvent(message);
    }
    sendReply();
    await sending;
    serve = () => ({});
    await log.pushLogs();
    // The exact list shows that nothing was lost, repeated or reordered: 1 record from the first
    // batch and 29 from the second.
    expect(messages()).toEqual(['first', ...later]);
  });
});

test('a logged error contains no personal data and no access token', () => {
  // A string, as in a sent request, because the body is only logged if it can be parsed from text.
  const data = JSON.stringify({
    taskId: 't-1',
    documentDetails: { panId: 'BQTPM4821K', name: 'ARJUN MEHTA', dob: '1996-08-14' },
    documentNumber: '234123412346',
  });
  const request = { url: '/verify', data, headers: { 'X-Access-Token': 'a.b.c', Accept: 'json' } };
  // Placed in `cause`, so the test also covers the conversion of nested errors.
  const cause = new AxiosError('refused', 'BAD', request as never);
  const text = JSON.stringify(parseError(new Error('not sent', { cause })));
  // The task id and the harmless header must survive, or an empty log entry would pass the test
  // too.
  expect(text).toMatch(/t-1.*json|json.*t-1/);
  // Long numbers keep their last four characters: `234123412346` becomes `XXXXXXXX2346`, so the
  // pattern looks for the first eight digits.
  expect(text).not.toMatch(/BQTPM|ARJUN|1996|23412341|a\.b\.c/);
});
