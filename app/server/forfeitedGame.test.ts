import { playerLifetime } from '@platform/core/lifetime';
import { forfeitGame, isForfeited, isForfeitOpen } from './forfeitedGame';

test('a game stays given up, in the next run of the app and when the server has let go of it', async () => {
  jest.useFakeTimers();
  forfeitGame('ws://left');
  // As at a start, what is kept comes from the phone's memory.
  playerLifetime.end();
  expect([await isForfeited('ws://left'), await isForfeitOpen()]).toEqual([true, true]);
  expect([await isForfeited(''), await isForfeitOpen()]).toEqual([false, false]);
  expect(await isForfeited('ws://left')).toBe(true);
  expect(await isForfeited('ws://next')).toBe(false);
});
