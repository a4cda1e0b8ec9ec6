/*
 * Tests the limits on introductions per app start and per player, with real saved counts and a
 * mocked configuration. `restart` separates what is kept in memory from what is saved.
 */
import { getConfig } from '@platform/config/remoteConfig';
import { cacheGetData, clearAsyncStorage } from '@platform/core/cache';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { FtuxHandler } from './FtuxHandler';

jest.mock('@platform/config/remoteConfig');

const { EMOJI, LEADERBOARD, ZORVAK_INTRO } = FtuxHandler.ActionNames;
const show = jest.fn();

/** Loads the module again, as after a restart of the app. Only saved data remains. */
function restart(): typeof FtuxHandler {
  // The static fields start afresh in the isolated module, including the flag that an introduction
  // was shown.
  let reloaded = FtuxHandler;
  jest.isolateModules(() => {
    reloaded = require('./FtuxHandler').FtuxHandler;
  });
  return reloaded;
}

beforeEach(async () => {
  show.mockClear();
  await clearAsyncStorage();
  jest.mocked(getConfig).mockReturnValue({
    EMOJI: { enabled: true, maxCount: 2 },
    ZORVAK_INTRO: { enabled: true, maxCount: 1 },
    LEADERBOARD: { enabled: false, maxCount: 1 },
  });
});

test('only one introduction is shown per app start, and each at most `maxCount` times', async () => {
  const run = restart();
  // Both requests pass the first check before the counts are loaded. The check after loading stops
  // the second one.
  await Promise.all([run.requestAction(EMOJI, show), run.requestAction(ZORVAK_INTRO, show)]);
  await run.requestAction(ZORVAK_INTRO, show);
  expect(show).toHaveBeenCalledTimes(1);
  expect(await cacheGetData('FTUX_EMOJI')).toBe('1');

  // The first restart shows the emoji for the second time; the next finds the count at its maximum
  // of 2.
  await restart().requestAction(EMOJI, show);
  await restart().requestAction(EMOJI, show);
  expect(show).toHaveBeenCalledTimes(2);
  // No introduction was shown since this restart, so just `enabled: false` can stop it.
  await restart().requestAction(LEADERBOARD, show);
  expect(show).toHaveBeenCalledTimes(2);
});

test('while the saved counts cannot be read, no introduction is shown, and the next request tries again', async () => {
  // Fails once, so the second request can load the counts.
  jest.spyOn(AsyncStorage, 'multiGet').mockRejectedValueOnce(new Error('Broken'));
  const run = restart();
  await run.requestAction(EMOJI, show);
  expect(show).not.toHaveBeenCalled();
  await run.requestAction(EMOJI, show);
  expect(show).toHaveBeenCalledTimes(1);
});

test('a reset at sign-out allows all introductions again', async () => {
  const run = restart();
  await run.requestAction(ZORVAK_INTRO, show);
  // Has to clear both the count and the session flag, as either would block the next request.
  await run.reset();
  await run.requestAction(ZORVAK_INTRO, show);
  expect(show).toHaveBeenCalledTimes(2);
});
