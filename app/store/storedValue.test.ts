import { CACHE, cacheGetData, cacheStoreData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { asyncStorageStore } from './asyncStorageStore';
import { gameLobbyVariables } from './gameLobbyVariables';

test('two flags are kept in capitals, and small letters say nothing there', async () => {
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

test('the last advertisement of the day counts, until another player signs in', async () => {
  const atFirst = gameLobbyVariables.freeAppEndGameAdsCount;
  gameLobbyVariables.setFreeAppEndGameAdsCount(0);
  expect(gameLobbyVariables.freeAppEndGameAdsCount).toBe(atFirst);
  await gameLobbyVariables.getFreeAppEndGameAdsCount();
  expect(gameLobbyVariables.freeAppEndGameAdsCount).toBe(0);
  playerLifetime.end();
  expect(gameLobbyVariables.freeAppEndGameAdsCount).toBe(atFirst);
});
