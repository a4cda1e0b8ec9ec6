/*
 * Plays a sign-in of player 8 while the id and cache of player 7 are still stored, with the
 * network and the phone's cookie store replaced by fakes. The sign-in code itself is real and
 * reaches `onLogoutCleaning` through the platform's configuration, so the test covers the order of
 * cleaning and storing.
 */
import '@app/store/rootStore';
import { CACHE, cacheGetData, cacheStoreData } from '@platform/core/cache';
import { post } from '@platform/core/http';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { KivoraPlatform } from '@platform/core/registry';
import { requestOTP } from '@platform/login/loginApi';
import { createSignIn } from '@platform/login/signIn';
import { NativeModules } from 'react-native';
import { onLogoutCleaning } from './logout';

jest.mock('@device/messages/pushMessages', () => ({ getPushToken: async () => '' }));
jest.mock('@platform/core/http', () => ({
  ...jest.requireActual('@platform/core/http'),
  get: async () => ({ success: true, body: { status: { success: true }, data: 'nonce' } }),
  post: jest.fn(),
}));

test('signing in as another player keeps the new session and removes the previous player’s data', async () => {
  const cookies = new Set(['session of 7', 'government’s page of 7']);
  NativeModules.Networking.clearCookies = (done: (hadSome: boolean) => void) => {
    cookies.clear();
    done(true);
  };
  jest.mocked(post).mockImplementation((async ({ url }: { url: string }) => {
    if (url.endsWith('validateOTP')) {
      cookies.add('session of 8');
    }
    // Each `post` gets this reply, also the one that requests the OTP, but only `validateOTP` adds
    // a cookie.
    return {
      success: true,
      body: { status: { success: true }, data: { userId: 8, sid: 'sid-8' } },
    };
  }) as typeof post);
  KivoraPlatform.initialize({ ...KivoraPlatform.platformConfig, onLogout: onLogoutCleaning });
  await AsyncStorageProvider.setUserId(7);
  await cacheStoreData(CACHE.PLAYER_SEARCH, '{}');

  await requestOTP('9876543210', false);
  const outcome = await createSignIn().verifyOTP({
    otp: '1234',
    isOTPAutoRead: false,
    phoneNumber: '9876543210',
    isPhoneAutoRead: false,
    inviteCode: '',
    haveReferralCode: false,
    referralAutoApplied: false,
  });
  expect(outcome.success).toBe(true);
  // Proves the order: without clearing, three cookies would remain, and clearing after the reply
  // to `validateOTP` would leave none.
  expect([...cookies]).toEqual(['session of 8']);
  expect(await AsyncStorageProvider.getUserId()).toBe('8');
  // `onLogoutCleaning` keeps the cache if it finds a stored user id, so the old id must be gone by
  // then.
  expect(await cacheGetData(CACHE.PLAYER_SEARCH)).toBeNull();
});
