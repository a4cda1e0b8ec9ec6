/*
 * Checks that the two prefixed stores stay apart and that calls run in order.
 */
import { keyValueStore, preferenceStore } from './storage';

test('clear keeps the values of the other store and values that are set after it', async () => {
  await preferenceStore.setMany([
    ['CALENDAR_ID', '7'],
    ['LANGUAGE', 'english'],
  ]);
  // Nothing is awaited here, so only the queue keeps `clear` from removing AUTO_ROLL.
  void keyValueStore.set('SOUND_ENABLED', 'false');
  void keyValueStore.clear();
  void keyValueStore.set('AUTO_ROLL', 'true');

  expect(await keyValueStore.keys()).toEqual(['AUTO_ROLL']);
  expect(await preferenceStore.getMany(['LANGUAGE', 'USER_ID', 'CALENDAR_ID'])).toEqual([
    ['LANGUAGE', 'english'],
    ['USER_ID', null],
    ['CALENDAR_ID', '7'],
  ]);
});
