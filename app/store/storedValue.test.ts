import { CACHE, cacheGetData, cacheStoreData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { asyncStorageStore } from './asyncStorageStore';
import { gameLobbyVariables } from './gameLobbyVariables';

test('two flags are stored in capitals, and stored small letters count as the default', async () => {
  asyncStorageStore.setRaraZorvakUpdates(false);
  gameLobbyVariables.setUserPlayedGame(true);
  expect(await cacheGetData(CACHE.RARA_ZORVAK_UPDATES_ENABLED)).toBe('FALSE');
  expect(await gameLobbyVariables.getUserPlayedGame()).toBe(true);

  await cacheStoreData(CACHE.RARA_ZORVAK_UPDATES_ENABLED, 'false');
  await cacheStoreData(CACHE.USER_PLAYED_GAME, 'true');
  await asyncStorageStore.getRaraZorvakUpdates();
  expect(asyncStorageStore.RaraZorvakUpdatesEnabled).toBe(true);
  expect(await gameLobbyVariables.getUserPlayedGame()).toBe(false);
});

test('a stored count of 0 advertisements is loaded, and a sign-out resets it', async () => {
  const initialCount = gameLobbyVariables.freeAppEndGameAdsCount;
  gameLobbyVariables.setFreeAppEndGameAdsCount(0);
  expect(gameLobbyVariables.freeAppEndGameAdsCount).toBe(initialCount);
  await gameLobbyVariables.getFreeAppEndGameAdsCount();
  expect(gameLobbyVariables.freeAppEndGameAdsCount).toBe(0);
  playerLifetime.end();
  expect(gameLobbyVariables.freeAppEndGameAdsCount).toBe(initialCount);
});
