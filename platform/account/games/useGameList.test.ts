/*
 * Checks how the game list keeps, merges or drops pages when requests fail, overlap or become
 * outdated. The request function is a mock, and each test queues a reply before the action that
 * uses it up, so the order of these lines matters. `openList` renders the hook and waits for the
 * first page; after that the tests act through its helpers or send app events, and compare the
 * joined ids.
 */
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { dataChanged } from '@platform/core/serverData';
import { act, renderHook } from '@testing-library/react-native';
import { getMyGames } from './historyApi';
import { useGameList } from './useGameList';
import { GAME_TAB, type GameRecord } from './vocabulary';

// With a page size of 2, a page of two games leaves the list open, and a page of one ends it.
jest.mock('./historyApi', () => ({ PAGE_SIZE: 2, getMyGames: jest.fn() }));

const requestPage = jest.mocked(getMyGames);
const page = (...ids: string[]): GameRecord[] => ids.map((id) => ({ id }));

async function openList(first: GameRecord[] | undefined) {
  // The reset also drops replies that an earlier test left in the queue, and sets the count of
  // calls back to zero.
  requestPage.mockReset().mockResolvedValueOnce(first);
  const hook = renderHook(() => useGameList(GAME_TAB.CASUAL_GAME, 0));
  await act(async () => {});
  return {
    do: (what: 'loadMore' | 'retry' | 'refresh') => act(async () => hook.result.current[what]()),
    choose: (variant: number) => act(async () => hook.result.current.choose(variant)),
    ids: () => hook.result.current.list.games?.map(({ id }) => id).join(''),
    hasFailed: () => hook.result.current.list.hasFailed,
  };
}

test('a page that fails to load keeps the games in the list, and a retry loads it again', async () => {
  const list = await openList(page('a', 'b'));
  requestPage.mockResolvedValueOnce(undefined);
  await list.do('loadMore');
  // Does nothing, because `loadMore` stops after a failure until `retry` clears it. So there are
  // two requests, not three.
  await list.do('loadMore');
  expect([list.ids(), list.hasFailed(), requestPage.mock.calls.length]).toEqual(['ab', true, 2]);

  requestPage.mockResolvedValueOnce(page('c'));
  await list.do('retry');
  expect(requestPage.mock.lastCall?.[0].after).toEqual({ id: 'b' });
  // The page with only "c" was shorter than 2 and ended the list, so the count stays at 3.
  await list.do('loadMore');
  expect([list.ids(), list.hasFailed(), requestPage.mock.calls.length]).toEqual(['abc', false, 3]);
});

test('a page that arrives after a change of the variant is ignored', async () => {
  const list = await openList(page('a', 'b'));
  let replyLate = (_: GameRecord[]) => {};
  requestPage.mockReturnValueOnce(
    new Promise((done) => {
      replyLate = done;
    }),
  );
  await list.do('loadMore');
  // The request for the new variant fails, so the list would show "c" if the late reply were still
  // used.
  requestPage.mockResolvedValueOnce(undefined);
  await list.choose(1);
  await act(async () => replyLate(page('c')));
  expect([list.ids(), list.hasFailed()]).toEqual([undefined, true]);

  requestPage.mockResolvedValueOnce(page('t'));
  await list.do('retry');
  expect(requestPage.mock.lastCall?.[0]).toMatchObject({ variant: 1, after: undefined });
  expect(list.ids()).toBe('t');
});

test.each([
  ['the phone is online', () => dataChanged('online')],
  [
    'the player opens another screen',
    () =>
      uiEventEmitter.emit(EM_UI_EVENTS.SCREEN_CHANGE, { screen: 'MyGames', isGameTable: false }),
  ],
])(
  'after a failure, the newest games load again when %s, and the older ones stay',
  async (_, emit) => {
    const list = await openList(page('a', 'b'));
    requestPage.mockResolvedValueOnce(page('c', 'd'));
    await list.do('loadMore');
    requestPage.mockResolvedValueOnce(undefined);
    // A failed reload of the newest games does not set `hasFailed`. The event stays unhandled,
    // which lets the next event or screen change start another request.
    await act(async () => dataChanged('money'));
    expect([list.ids(), list.hasFailed()]).toEqual(['abcd', false]);
    // The new page ends with "a", which is at index 0 of "abcd". The games after it are kept,
    // which gives "na" + "bcd".
    requestPage.mockResolvedValueOnce(page('n', 'a'));
    await act(async () => emit());
    expect(list.ids()).toBe('nabcd');
    expect(requestPage).toHaveBeenCalledTimes(4);
  },
);

test('an event while a page is loading reloads the newest games after it', async () => {
  const list = await openList(page('a', 'b'));
  let reply = (_: GameRecord[]) => {};
  requestPage.mockReturnValueOnce(
    new Promise((done) => {
      reply = done;
    }),
  );
  await list.do('loadMore');
  // Sends no request yet, because the list does not count as outdated while a page is loading.
  await act(async () => dataChanged('money'));
  requestPage.mockResolvedValueOnce(page('n', 'a'));
  await act(async () => reply(page('c')));
  expect(list.ids()).toBe('nabc');
});
