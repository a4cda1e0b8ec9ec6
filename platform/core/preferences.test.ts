/*
 * Checks how preferences behave when keys are missing, when a player signs out, when the phone
 * storage rejects a call and when a stored text can't be parsed.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { cacheGetMultiData, cacheStoreData, clearAsyncStorage } from './cache';
import { AsyncStorageManager, AsyncStorageProvider } from './preferences';

test('getters return defaults on a new phone', async () => {
  expect(await AsyncStorageProvider.getUserId()).toBeNull();
  expect(await AsyncStorageProvider.getPhoneFieldTryCount()).toBe(0);
  // A missing flag counts as true here because the getter compares with `!== 'false'`. `getFlag`
  // compares with `=== 'true'`, so the download status below starts as false.
  expect(await AsyncStorageProvider.getShowTDSGTMModal()).toBe(true);
  expect(await AsyncStorageProvider.getAPKDownloadStatus()).toBe(false);
  expect(await AsyncStorageProvider.getUserLocationDetail()).toBeNull();
});

test('a sign-out deletes the data of the player and keeps the data of the phone', async () => {
  await AsyncStorageProvider.setUserId(1001);
  await AsyncStorageProvider.setPolicyUpdatesData([{ id: 'terms' }]);
  await AsyncStorageProvider.setCalendarId('7');
  await cacheStoreData('SOUND_ENABLED', 'false');
  await AsyncStorageProvider.removeOnLogout();
  await clearAsyncStorage();
  expect(await AsyncStorageProvider.getUserId()).toBeNull();
  expect(await AsyncStorageProvider.getPolicyUpdatesData()).toBeNull();
  // `CALENDAR_ID` is not in `KEYS_OF_USER`, and `clearAsyncStorage` must spare it too.
  expect(await AsyncStorageProvider.getCalendarId()).toBe('7');
  expect(await cacheGetMultiData(['SOUND_ENABLED'])).toEqual([['SOUND_ENABLED', null]]);
});

test('errors of the phone storage are ignored', async () => {
  // Each mock rejects only once, so one write and one read fail. `nullOnFailure` must turn both
  // rejections into null, or an `await` below would throw.
  jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('Full'));
  jest.spyOn(AsyncStorage, 'getItem').mockRejectedValueOnce(new Error('Broken'));
  await AsyncStorageProvider.setUserId(1001);
  expect(await AsyncStorageProvider.getUserId()).toBeNull();
});

test('damaged values count as missing', async () => {
  // Stored with `String(value)`, so the cut-off JSON stays invalid.
  await AsyncStorageManager.setSharedPrefItem('RESPONSIBLE_GAMING_DATA', '{"timeLimit":');
  // `Number('x')` is NaN, which `|| 0` turns into 0.
  await AsyncStorageManager.setSharedPrefItem('REFERRAL_NOTIFICATION_DOT', 'x');
  expect(await AsyncStorageProvider.getResponsibleGamingData()).toBeNull();
  expect(await AsyncStorageProvider.getLastReferralDotTime()).toBe(0);
});
