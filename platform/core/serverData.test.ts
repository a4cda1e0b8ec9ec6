import { createStore } from 'redux';
import { playerLifetime } from './lifetime';
import { KivoraPlatform } from './registry';
import { dataChanged, keepCurrent } from './serverData';

const FAILED = '';

/** Data whose requests stay open until `reply`. */
function openData(isNeeded = () => true) {
  const replies: ((result: string) => void)[] = [];
  const saved: string[] = [];
  const data = keepCurrent<string>({
    request: () => new Promise((resolve) => replies.push(resolve)),
    save(result) {
      saved.push(result);
      return result !== FAILED;
    },
    changesAfter: ['connection', 'money'],
    isNeeded,
  });
  const reply = async (index: number, result: string) => {
    replies[index]?.(result);
    await jest.advanceTimersByTimeAsync(0);
  };
  return { data, saved, reply, count: () => replies.length };
}

const authStore = { isUserLoggedIn: true };

beforeEach(() => {
  jest.useFakeTimers();
  authStore.isUserLoggedIn = true;
  KivoraPlatform.setStoreInstance(createStore(() => ({ authStore })));
});
afterEach(() => playerLifetime.end());

test('a failed request is repeated with growing pauses, and at once when the phone is online', async () => {
  const { data, reply, count } = openData();
  void data.reload();
  await reply(0, FAILED);
  await jest.advanceTimersByTimeAsync(2000);
  expect(count()).toBe(2);
  await reply(1, FAILED);
  await jest.advanceTimersByTimeAsync(1999);
  expect(count()).toBe(2);
  dataChanged('online');
  expect(count()).toBe(3);
  await reply(2, 'loaded');
  await jest.advanceTimersByTimeAsync(1e6);
  dataChanged('online');
  expect(count()).toBe(3);
});

test('a screen that opens shares a request that has just succeeded, but not one that has failed', async () => {
  const { data, reply, count } = openData();
  void data.load();
  await reply(0, FAILED);
  void data.load();
  expect(count()).toBe(2);
  await reply(1, 'loaded');
  void data.load();
  expect(count()).toBe(2);
});

test('an event requests nothing while no player is signed in', () => {
  const { count } = openData();
  authStore.isUserLoggedIn = false;
  dataChanged('money');
  expect(count()).toBe(0);
});

test('a change during a request leads to one more request after it', async () => {
  const { data, reply, count, saved } = openData();
  void data.load();
  void data.load();
  dataChanged('money');
  dataChanged('money');
  expect(count()).toBe(1);
  await reply(0, 'old');
  expect(count()).toBe(2);
  await reply(1, 'new');
  expect(count()).toBe(2);
  expect(saved).toEqual(['old', 'new']);
});

test.each([
  ['money', 'on a screen that shows the data', true],
  ['money', 'on another screen', false],
  ['connection', 'on a screen that shows the data', true],
  ['connection', 'on another screen', false],
] as const)('a caller gets no result from before the event "%s" %s', async (event, _, isNeeded) => {
  const { data, reply } = openData(() => isNeeded);
  const result = data.load();
  dataChanged(event);
  // After a new connection, the first request has probably been lost.
  if (event === 'money') {
    await reply(0, 'old');
  }
  await reply(1, 'new');
  expect(await result).toBe('new');
});

test('a request from before a new connection is replaced, and its late reply ignored', async () => {
  const { data, reply, saved } = openData();
  void data.reload();
  dataChanged('connection');
  await reply(1, 'new');
  await reply(0, 'old');
  expect(saved).toEqual(['new']);
});

test.each([
  ['ignored after the new one', [1, 0], ['new']],
  ['stored until the new one arrives', [0, 1], ['old', 'new']],
])(
  'a screen that opens replaces a request after 15 s, and the old reply is %s',
  async (_, order, expected) => {
    const { data, reply, count, saved } = openData();
    const first = data.load();
    await jest.advanceTimersByTimeAsync(14_999);
    void data.load();
    expect(count()).toBe(1);
    await jest.advanceTimersByTimeAsync(1);
    void data.load();
    for (const index of order) {
      await reply(index, ['old', 'new'][index] ?? '');
      await jest.advanceTimersByTimeAsync(1000);
      void data.load();
    }
    expect([await first, saved]).toEqual(['new', expected]);
  },
);

test('data that no screen needs waits for the next visit', async () => {
  let isNeeded = true;
  const { data, reply, count } = openData(() => isNeeded);
  void data.load();
  await reply(0, 'loaded');
  void data.load();
  isNeeded = false;
  dataChanged('money');
  expect(count()).toBe(1);
  void data.load();
  expect(count()).toBe(2);
});

test('a visit after a new connection does not wait for an earlier request', async () => {
  let isNeeded = true;
  const { data, reply, saved } = openData(() => isNeeded);
  void data.load();
  isNeeded = false;
  dataChanged('connection');
  isNeeded = true;
  void data.load();
  await reply(1, 'new');
  await reply(0, 'old');
  expect(saved).toEqual(['new']);
});

test.each([
  ['a running request', false],
  ['the repetition of a failed one', true],
])('a sign-out ends %s', async (_, hasFailed) => {
  const { data, reply, count, saved } = openData();
  void data.reload();
  if (hasFailed) {
    await reply(0, FAILED);
  }
  playerLifetime.end();
  await reply(0, 'of the last player');
  await jest.advanceTimersByTimeAsync(1e6);
  expect(count()).toBe(1);
  expect(saved).toEqual(hasFailed ? [FAILED] : []);
});
