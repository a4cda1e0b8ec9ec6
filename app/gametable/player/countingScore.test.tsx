/*
 * Tests the counting of a score: first the calculation with fixed times, then the hook with fake
 * timers. In the mocked store the player on turn has rolled a 5, so each upward count of the hook
 * takes 1000 ms.
 */
import { act, renderHook } from '@testing-library/react-native';
import { countDuration, countedScore, useCountingScore } from './countingScore';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));
jest.mock('@app/store/rootStore', () => ({
  rootStore: {
    getState: () => ({
      gameTable: { turnInfo: { playerId: 7 }, players: { 7: { servVars: { dieRoll: '5' } } } },
    }),
  },
}));

test('a score counts up while the pawn moves, and counts down for longer if a pawn was killed', () => {
  expect(countDuration(0, 10, 5)).toBe(1000);
  expect(countDuration(5, 0, 2)).toBe(700);
  expect([0, 99, 100, 950, 1000].map((time) => countedScore(0, 10, time, 1000))).toEqual([
    0, 0, 1, 9, 10,
  ]);
  // 5 - 5 * 150 / 700 is about 3.93, but the change of -1.07 is cut to -1.
  expect(countedScore(5, 0, 150, 700)).toBe(4);
});

test('a score counts to the latest value, and jumps to that of a full state', () => {
  jest.useFakeTimers();
  const { result, rerender, unmount } = renderHook(
    ({ score, table }: { score: number; table: number }) => useCountingScore(score, table),
    { initialProps: { score: 20, table: 1 } },
  );
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  expect(result.current).toBe(20);

  rerender({ score: 30, table: 1 });
  wait(100);
  // The phone's clock changes in the meantime.
  jest.setSystemTime(0);
  wait(400);
  // Half of the 1000 ms from 20 to 30. The count must not depend on the system time, which was
  // just set to 0.
  expect(result.current).toBe(25);
  rerender({ score: 27, table: 1 });
  wait(1000);
  expect(result.current).toBe(27);

  rerender({ score: 90, table: 1 });
  wait(100);
  // A new table number ends the running count to 90 at once.
  rerender({ score: 64, table: 2 });
  expect(result.current).toBe(64);
  unmount();
  // Unmounting must also leave no interval behind.
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});
