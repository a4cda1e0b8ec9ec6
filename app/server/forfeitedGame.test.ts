/*
 * Follows the saved game through sign-outs and statuses. Ending the lifetime drops the copy in
 * memory, so each sign-in has to load the game from the player's own storage.
 */
import { playerLifetime } from '@platform/core/lifetime';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { forfeitGame, markResultSeen, syncForfeitedGame } from './forfeitedGame';

test('forfeited and finished games stay ignored after a sign-out, but only for the same player', async () => {
  jest.useFakeTimers();
  await AsyncStorageProvider.setUserId(7);
  forfeitGame('ws://left');
  // Lets the save, which nobody awaits, finish under player 7.
  await jest.advanceTimersByTimeAsync(0);
  const signIn = async (userId: number) => {
    playerLifetime.end();
    await AsyncStorageProvider.setUserId(userId);
  };
  await signIn(8);
  expect(await syncForfeitedGame('')).toBe(false);
  await signIn(7);
  expect(await syncForfeitedGame('ws://left')).toBe(true);
  // Marks the forfeit as over but keeps its URL, so the next line still gets true.
  expect(await syncForfeitedGame('')).toBe(false);
  expect(await syncForfeitedGame('ws://left')).toBe(true);
  expect(await syncForfeitedGame('ws://next')).toBe(false);
  markResultSeen('ws://next');
  await jest.advanceTimersByTimeAsync(0);
  await signIn(7);
  expect(await syncForfeitedGame('ws://next')).toBe(true);
});
