/*
 * Checks how stored values behave through the accessors built on them: which texts count as a
 * flag, and when the copy in memory follows the storage.
 */
import { CACHE, cacheGetData, cacheStoreData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { asyncStorageStore } from './asyncStorageStore';
import { playerMemory, storedMemory } from './playerMemory';

test('two flags are stored in capitals, and stored small letters count as the default', async () => {
  asyncStorageStore.setRaraZorvakUpdates(false);
  storedMemory.setUserPlayedGame(true);
  expect(await cacheGetData(CACHE.RARA_ZORVAK_UPDATES_ENABLED)).toBe('FALSE');
  expect(await storedMemory.getUserPlayedGame()).toBe(true);

  // Only the exact text of the opposite value changes a flag. 'false' isn't 'FALSE', so the first
  // flag falls back to true, and 'true' isn't 'TRUE', so the second falls back to false.
  await cacheStoreData(CACHE.RARA_ZORVAK_UPDATES_ENABLED, 'false');
  await cacheStoreData(CACHE.USER_PLAYED_GAME, 'true');
  await asyncStorageStore.getRaraZorvakUpdates();
  expect(asyncStorageStore.RaraZorvakUpdatesEnabled).toBe(true);
  expect(await storedMemory.getUserPlayedGame()).toBe(false);
});

test('a stored count of 0 advertisements is loaded, and a sign-out resets it', async () => {
  const initialCount = playerMemory.freeAppEndGameAdsCount;
  storedMemory.setFreeAppEndGameAdsCount(0);
  // Storing the count leaves the copy in memory alone until the next load.
  expect(playerMemory.freeAppEndGameAdsCount).toBe(initialCount);
  await storedMemory.getFreeAppEndGameAdsCount();
  expect(playerMemory.freeAppEndGameAdsCount).toBe(0);
  playerLifetime.end();
  expect(playerMemory.freeAppEndGameAdsCount).toBe(initialCount);
});
