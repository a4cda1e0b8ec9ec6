import { act, renderHook } from '@testing-library/react-native';
import { getMyGames } from './historyApi';
import { useGameList } from './useGameList';
import { GAME_TAB, type GameRecord } from './vocabulary';

jest.mock('./historyApi', () => ({ PAGE_SIZE: 2, getMyGames: jest.fn() }));

const ask = jest.mocked(getMyGames);
const page = (...ids: string[]): GameRecord[] => ids.map((id) => ({ id }));

async function open(first: GameRecord[] | undefined) {
  ask.mockReset().mockResolvedValueOnce(first);
  const hook = renderHook(() => useGameList(GAME_TAB.CASUAL_GAME, 0));
  await act(async () => {});
  return {
    do: (what: 'loadMore' | 'retry' | 'refresh') => act(async () => hook.result.current[what]()),
    choose: (variant: number) => act(async () => hook.result.current.choose(variant)),
    ids: () => hook.result.current.list.games?.map(({ id }) => id).join(''),
    hasFailed: () => hook.result.current.list.hasFailed,
  };
}

test('a page that fails leaves the list as it is; a retry goes on from there, to the end', async () => {
  const list = await open(page('a', 'b'));
  ask.mockResolvedValueOnce(undefined);
  await list.do('loadMore');
  await list.do('loadMore');
  expect([list.ids(), list.hasFailed(), ask.mock.calls.length]).toEqual(['ab', true, 2]);

  ask.mockResolvedValueOnce(page('c'));
  await list.do('retry');
  expect(ask.mock.lastCall?.[0].after).toEqual({ id: 'b' });
  await list.do('loadMore');
  expect([list.ids(), list.hasFailed(), ask.mock.calls.length]).toEqual(['abc', false, 3]);
});

test('games of one kind never stand under the name of another', async () => {
  const list = await open(page('a', 'b'));
  let answerLate = (_: GameRecord[]) => {};
  ask.mockReturnValueOnce(
    new Promise((done) => {
      answerLate = done;
    }),
  );
  await list.do('loadMore');
  ask.mockResolvedValueOnce(undefined);
  await list.choose(1);
  await act(async () => answerLate(page('c')));
  expect([list.ids(), list.hasFailed()]).toEqual([undefined, true]);

  ask.mockResolvedValueOnce(page('t'));
  await list.do('retry');
  expect(ask.mock.lastCall?.[0]).toMatchObject({ variant: 1, after: undefined });
  expect(list.ids()).toBe('t');
});
