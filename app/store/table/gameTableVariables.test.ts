/*
 * Checks the table settings through `gameTableVariables`: how stored texts are loaded, and that
 * `execVibration` reads the setting late.
 */
import { CACHE, cacheStoreData } from '@platform/core/cache';
import { execVibration } from '../vibration';
import { gameTableVariables as table } from './gameTableVariables';

/**
 * Jest moves the mock above the imports, before this constant has a value. The arrow function
 * reads `mockVibrate` only when a vibration is called.
 */
const mockVibrate = jest.fn();
jest.mock('@device/phone/vibration', () => ({ vibrate: (ms: number) => mockVibrate(ms) }));

// The rows build on each other: the third stores no count and still expects the 3 of the second.
// 'TRUE' doesn't switch `AutoRoll` on, as this flag is stored in small letters.
test.each([
  [{}, [false, true, true, 0]],
  [{ AUTO_ROLL: 'true', SOUND_ENABLED: 'false', TIPS_SHOWN_COUNT: '3' }, [true, false, true, 3]],
  [{ AUTO_ROLL: 'TRUE', SOUND_ENABLED: 'TRUE', VIBRATE_ENABLED: 'false' }, [false, true, false, 3]],
])('the stored settings %j are loaded as %j', async (stored, expected) => {
  for (const [key, text] of Object.entries(stored)) {
    await cacheStoreData(CACHE[key as keyof typeof CACHE], text);
  }
  await Promise.all([
    table.AutoRollGetFromAsync(),
    table.SoundEnabledGetFromAsync(),
    table.VibrateEnabledGetFromAsync(),
    table.TipsShownCountGetFromAsync(),
  ]);
  const { AutoRoll, SoundEnabled, VibrateEnabled, TipsShownCount } = table;
  expect([AutoRoll, SoundEnabled, VibrateEnabled, TipsShownCount]).toEqual(expected);
});

test('a vibration depends on the setting when it is due, not when it is requested', () => {
  jest.useFakeTimers();
  table.VibrateEnabled = true;
  execVibration();
  table.VibrateEnabled = false;
  jest.runAllTimers();
  execVibration();
  table.VibrateEnabled = true;
  jest.runAllTimers();
  // Only the second request vibrates: the setting was off when it was made and on when it was due.
  expect(mockVibrate.mock.calls).toEqual([[500]]);
});
