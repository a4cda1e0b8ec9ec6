import { resetPushRegistration } from '@device/messages/pushMessages';
import { configEntries, remoteConfigConstants } from '@platform/config/remoteConfig';
import {
  logoutUser,
  setUserData,
  startSession,
  validateGeolocationAction,
} from '@platform/core/actions/auth';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import {
  getAppUpdateData,
  getBannerConfigJSON,
  getConfigAction,
} from '@platform/core/actions/splash';
import { SESSION_STATUS } from '@platform/core/constants';
import { get, post } from '@platform/core/http';
import { playerLifetime } from '@platform/core/lifetime';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { KivoraPlatform } from '@platform/core/registry';
import type { CallResult } from '@platform/core/reply';
import { type PlatformState, platformReducers } from '@platform/core/slices';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import { keepRunning } from '@platform/core/workers/keepRunning';
import { type Action, applyMiddleware, combineReducers, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { spawn } from 'redux-saga/effects';
import { platformSagas } from './workers';

jest.mock('@platform/core/http', () => ({
  ...jest.requireActual('@platform/core/http'),
  get: jest.fn(),
  post: jest.fn(),
}));
jest.mock('@platform/core/utils/messages');
jest.mock('@device/messages/pushMessages', () => ({ resetPushRegistration: jest.fn() }));

const accepted = { success: true, errors: [] };

function reply(body: object): CallResult {
  return { success: true, status: 200, body };
}

function failure(message = ''): CallResult {
  return { success: false, error: { message }, errorMessage: '', errorCode: 400 };
}

const settled = () => new Promise(setImmediate);

beforeEach(async () => {
  const sagas = createSagaMiddleware();
  const reduce = combineReducers(platformReducers);
  const store = createStore(
    (state: PlatformState | undefined, action: Action) =>
      reduce(state, action as Parameters<typeof reduce>[1]),
    applyMiddleware(sagas),
  );
  KivoraPlatform.setStoreInstance(store);
  sagas.run(function* () {
    for (const watcher of platformSagas) {
      yield spawn(keepRunning, watcher);
    }
  });
  jest.mocked(get).mockReset();
  jest.mocked(post).mockReset();
  jest.mocked(resetPushRegistration).mockReset();
  await AsyncStorageProvider.setUserId(1001);
});

describe('startSession calls back with the right status', () => {
  const user = { loggedInUserId: 1001, sid: 'sid-1', skill: -3, raraSegment: 'regular' };
  test.each<[string, () => Promise<CallResult>, number]>([
    [
      'for a valid session',
      async () => reply({ status: accepted, data: user }),
      SESSION_STATUS.success,
    ],
    ['without a reply', async () => failure(), SESSION_STATUS.externalError],
    ['for an expired session', async () => reply({ status: {} }), SESSION_STATUS.sessionExpired],
    [
      'for a reply without a user',
      async () => reply({ status: accepted }),
      SESSION_STATUS.externalError,
    ],
    ['if the HTTP client throws', () => Promise.reject(new Error()), SESSION_STATUS.externalError],
  ])('%s', async (_, answer, expected) => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    jest.mocked(get).mockImplementation(answer as typeof get);
    const callback = jest.fn();
    dispatchAction(startSession(callback));
    await settled();
    expect(callback.mock.calls).toEqual([[expected]]);
    const { isUserLoggedIn, sessionId, skill } = getPlatformState().authStore;
    const signedIn = expected === SESSION_STATUS.success;
    expect({ isUserLoggedIn, sessionId, skill }).toEqual(
      signedIn
        ? { isUserLoggedIn: true, sessionId: 'sid-1', skill: 3 }
        : { isUserLoggedIn: false, sessionId: '', skill: 1 },
    );
  });

  test('without a saved user id, and sends no request', async () => {
    await AsyncStorageProvider.removeOnLogout();
    const callback = jest.fn();
    dispatchAction(startSession(callback));
    await settled();
    expect(callback).toHaveBeenCalledWith(SESSION_STATUS.userLoggedOut);
    expect(get).not.toHaveBeenCalled();
  });
});

test('the callback of a banner request is called even if another request follows', async () => {
  jest.mocked(get).mockResolvedValue(reply({ promoMessages: {} }) as never);
  const callback = jest.fn();
  dispatchAction(getBannerConfigJSON(callback));
  dispatchAction(getBannerConfigJSON());
  await settled();
  expect(callback).toHaveBeenCalledTimes(1);
});

test('a refused banner request keeps the banners', async () => {
  const english = [{ name: 'Offer' }];
  jest.mocked(get).mockResolvedValueOnce(reply({ promoMessages: { english } }) as never);
  dispatchAction(getBannerConfigJSON());
  await settled();
  jest.mocked(get).mockResolvedValue(reply({ status: { success: false } }) as never);
  dispatchAction(getBannerConfigJSON());
  await settled();
  expect(getPlatformState().splashStore.banners).toEqual(english);
  playerLifetime.end();
});

test('an error in the callback does not prevent the new balance from being stored', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest
    .mocked(get)
    .mockImplementation((async () =>
      reply({ status: accepted, data: { totBl: 800.5 } })) as typeof get);
  dispatchAction(
    fetchCurrentBalanceAction(() => {
      throw new Error();
    }),
  );
  await settled();
  expect(getPlatformState().profileStore.totalBalance).toBe(800.5);
});

test('a balance that arrives after the sign-out is ignored', async () => {
  let answer: (result: CallResult) => void = () => {};
  jest.mocked(get).mockReturnValue(
    new Promise<CallResult>((resolve) => {
      answer = resolve;
    }) as ReturnType<typeof get>,
  );
  dispatchAction(fetchCurrentBalanceAction());
  dispatchAction(logoutUser(true));
  await settled();
  answer(reply({ status: accepted, data: { totBl: 800.5 } }));
  await settled();
  expect(getPlatformState().profileStore.totalBalance).toBe(0);
});

test.each([
  ['accepts clears the data of the player', reply({ status: accepted }), '', null, 1],
  [
    'does not handle leaves the player signed in, with a message',
    { ...failure('Request failed with status code 500'), errorMessage: 'Try again' },
    '1001',
    '1001',
    0,
  ],
])('a sign-out that the server %s', async (_, answer, userId, storedId, cleanUps) => {
  jest.mocked(showToastMessage).mockClear();
  const forget = jest.fn();
  playerLifetime.onEnd(forget);
  const onLogout = jest.fn();
  KivoraPlatform.initialize({ ...KivoraPlatform.platformConfig, onLogout });
  dispatchAction(setUserData({ userId: 1001, sid: 'sid-1' }));
  jest.mocked(post).mockResolvedValue(answer);
  dispatchAction(logoutUser());
  expect(getPlatformState().authStore.logoutInProgress).toBe(true);
  await settled();
  expect(getPlatformState().authStore).toMatchObject({ userId, logoutInProgress: false });
  expect(await AsyncStorageProvider.getUserId()).toBe(storedId);
  expect(onLogout).toHaveBeenCalledTimes(cleanUps);
  expect(forget).toHaveBeenCalledTimes(cleanUps);
  expect(resetPushRegistration).toHaveBeenCalledTimes(cleanUps);
  expect(jest.mocked(showToastMessage).mock.calls).toEqual(cleanUps ? [] : [['Try again']]);
});

describe('validateGeolocationAction', () => {
  const partial = { blockType: 'partial', allowedFlows: ['deposit'], state: 'Goa' };
  test.each<[string, object, boolean, boolean]>([
    ['a location without restrictions is valid', { blockType: 'none', state: 'Goa' }, true, false],
    [
      'a fully restricted location is restricted',
      { blockType: 'full', state: 'Assam' },
      false,
      true,
    ],
    ['a partly restricted location is valid if this flow is allowed', partial, true, false],
    [
      'a partly restricted location is restricted if only other flows are allowed',
      { ...partial, allowedFlows: ['join'] },
      false,
      true,
    ],
    [
      'an unknown blockType is neither valid nor restricted',
      { blockType: 'maybe', state: 'Goa' },
      false,
      false,
    ],
  ])('%s', async (_, place, isValid, isRestricted) => {
    await AsyncStorageProvider.removeOnLogout();
    jest.mocked(post).mockResolvedValue(reply({ status: accepted, data: place }));
    const onSuccess = jest.fn();
    dispatchAction(validateGeolocationAction(19.07, 72.87, 'deposit', onSuccess));
    await settled();
    expect(onSuccess.mock.calls[0]?.slice(0, 2)).toEqual([isValid, isRestricted]);
    // Later checks before a paid game rely on the saved location for days.
    expect((await AsyncStorageProvider.getUserLocationDetail()) !== null).toBe(isValid);
  });

  test('a failed request calls both callbacks and keeps the known address', async () => {
    const address = { state: 'Assam', blockType: 'full', verified: true };
    dispatchAction(setUserData({ userId: 1001, address }));
    jest.mocked(post).mockResolvedValue(failure());
    const [onSuccess, onError] = [jest.fn(), jest.fn()];
    dispatchAction(validateGeolocationAction(19.07, 72.87, 'deposit', onSuccess, onError));
    await settled();
    expect(onSuccess.mock.calls[0]?.slice(0, 2)).toEqual([false, false]);
    expect(onError.mock.calls[0]?.[0].code).toBe(3);
    expect(getPlatformState().authStore.address).toEqual(address);
  });
});

test('an update file without settings for this app counts as loaded', async () => {
  jest.mocked(get).mockImplementation((async () => reply({ RUMMY: {} })) as typeof get);
  dispatchAction(getAppUpdateData());
  await settled();
  expect(getPlatformState().splashStore.fetchAppUpdateConfigState).toBe(1);
});

test('the validity period of a location check is saved only if the check is enabled', async () => {
  const store = jest.spyOn(AsyncStorageProvider, 'setUserLocationTTL');
  for (const enabled of [false, true]) {
    const config = { appPermissionAndroid: { enabled, timeToLiveInMillis: 5000 } };
    configEntries.set(remoteConfigConstants.APP_CONFIG, { config, brand: '', appType: '' });
    dispatchAction(getConfigAction());
  }
  expect(store.mock.calls).toEqual([[5000]]);
});
