import { playerLifetime } from '@platform/core/lifetime';
import { forfeitGame, isForfeited, reportForfeit } from './forfeitedGame';

test('a game stays given up, in the next run of the app and when the server has let go of it', async () => {
  jest.useFakeTimers();
  forfeitGame('ws://left');
  // As at a start, what is kept comes from the phone's memory.
  playerLifetime.end();
  expect(await isForfeited('ws://left')).toBe(true);
  expect(await isForfeited('')).toBe(false);
  expect(await reportForfeit()).toBe(true);
  expect(await isForfeited('ws://left')).toBe(true);
  expect(await isForfeited('ws://next')).toBe(false);
});
