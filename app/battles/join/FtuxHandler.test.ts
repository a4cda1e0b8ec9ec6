import { getConfig } from '@platform/config/remoteConfig';
import { cacheGetData, clearAsyncStorage } from '@platform/core/cache';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { FtuxHandler } from './FtuxHandler';

jest.mock('@platform/config/remoteConfig');

const { EMOJI, LEADERBOARD, ZORVAK_INTRO } = FtuxHandler.ActionNames;
const show = jest.fn();

/** As after a restart of the app, which forgets all but what is stored. */
function restart(): typeof FtuxHandler {
  let fresh = FtuxHandler;
  jest.isolateModules(() => {
    fresh = require('./FtuxHandler').FtuxHandler;
  });
  return fresh;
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

test('of all that ask at once one is shown, and each only so often on this phone', async () => {
  const run = restart();
  await Promise.all([run.requestAction(EMOJI, show), run.requestAction(ZORVAK_INTRO, show)]);
  await run.requestAction(ZORVAK_INTRO, show);
  expect(show).toHaveBeenCalledTimes(1);
  expect(await cacheGetData('FTUX_EMOJI')).toBe('1');

  await restart().requestAction(EMOJI, show);
  await restart().requestAction(EMOJI, show);
  expect(show).toHaveBeenCalledTimes(2);
  await restart().requestAction(LEADERBOARD, show);
  expect(show).toHaveBeenCalledTimes(2);
});

test('a phone that cannot tell what it has shown shows nothing, and is asked again', async () => {
  jest.spyOn(AsyncStorage, 'multiGet').mockRejectedValueOnce(new Error('Broken'));
  const run = restart();
  await run.requestAction(EMOJI, show);
  expect(show).not.toHaveBeenCalled();
  await run.requestAction(EMOJI, show);
  expect(show).toHaveBeenCalledTimes(1);
});

test('the next user sees the introductions again', async () => {
  const run = restart();
  await run.requestAction(ZORVAK_INTRO, show);
  await run.reset();
  await run.requestAction(ZORVAK_INTRO, show);
  expect(show).toHaveBeenCalledTimes(2);
});
