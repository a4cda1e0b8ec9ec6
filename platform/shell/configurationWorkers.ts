/*
 * Answers the store's requests for configuration: an action starts a worker, which reads or
 * fetches one kind of data and sends the result back as another action. Remote configuration and
 * app texts are read without a request to the server here. Both kinds of banners and the app's own
 * file go through `keepCurrent`, whose `save` dispatches the result and returns whether the load
 * counts as done. The share image and the restricted states are fetched only while the store has
 * none.
 */
import { getConfig, remoteConfigConstants } from '@platform/config/remoteConfig';
import { getSettings } from '@platform/config/settings';
import {
  ActionTypes,
  type getBannerConfigJSON,
  type SplashResult,
} from '@platform/core/actions/splash';
import type { AppConfigRecord, AppContentRecord } from '@platform/core/configurationRecords';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { dataOf, isAccepted } from '@platform/core/reply';
import { keepCurrent } from '@platform/core/serverData';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { formatAddCashOfferBanners } from '@platform/core/utils/banners';
import { callAsync, runCallback, runEach, runLatest } from '@platform/core/workers/sagaHelpers';
import { call, put } from 'redux-saga/effects';
import {
  fetchAddCashBanner,
  fetchShareImage,
  getAppConfigJSON,
  getBannerJSON,
  getLocationConfigJSON,
} from './configurationFiles';

/** Like `put`, but TypeScript checks the action. */
function putResult(result: SplashResult) {
  return put(result);
}

/**
 * Without a stored configuration nothing is dispatched, so the state stays as it was.
 */
function* getConfiguration(): Generator {
  const response = getConfig<AppConfigRecord>(remoteConfigConstants.APP_CONFIG);
  if (response) {
    yield putResult({ type: ActionTypes.GET_CONFIG_SUCCEEDED, response });
    const permission = response.appPermissionAndroid;
    if (permission?.enabled) {
      // `void` lets the worker go on without waiting for the write.
      void AsyncStorageProvider.setUserLocationTTL(permission.timeToLiveInMillis);
    }
  }
}

function* getAppContent(): Generator {
  // `getSettings` adds the built-in texts that the server leaves out. Otherwise some dialogs would
  // be empty.
  const response = getSettings<AppContentRecord>(remoteConfigConstants.APP_CONTENT);
  yield putResult({ type: ActionTypes.GET_APP_CONTENT_SUCCEEDED, response });
}

/**
 * The `save` callbacks below are plain functions, not generators, so they can't yield a `put` and
 * dispatch directly instead.
 */
function save(result: SplashResult): void {
  dispatchAction(result);
}

/**
 * Days on which the offers were loaded. Offers change daily, but load again only with the next new
 * connection: at midnight, the server has enough to do.
 */
const offerDays = { addCash: '', banners: '' };
/**
 * The phone's local day without the time, so two loads on the same day give equal texts.
 */
const today = () => new Date().toDateString();

const addCashBanners = keepCurrent({
  request: fetchAddCashBanner,
  save(result) {
    const offer = dataOf(result);
    if (offer) {
      const response = formatAddCashOfferBanners(offer);
      save({ type: ActionTypes.GET_ADD_CASH_BANNER_JSON_SUCCEEDED, response });
    }
    // Without data there is no offer, so don't repeat the request.
    const isLoaded = offer !== undefined || isAccepted(result);
    offerDays.addCash = isLoaded ? today() : '';
    return isLoaded;
  },
  changesAfter: ['connection'],
  // After a load at 23:50, a new connection at 23:55 finds the same day and needs nothing, but one
  // at 00:10 finds another day and loads again.
  isNeeded: () => offerDays.addCash !== today(),
});

const banners = keepCurrent({
  request: getBannerJSON,
  save(result) {
    // Unlike other replies, this one has its data beside the envelope's status.
    const isRefused = result.success && result.body?.status?.success === false;
    // Truthy only if the request succeeded, the envelope doesn't refuse and there is a body. A
    // reply without a status isn't a refusal, because only an explicit `false` counts.
    const response = result.success && !isRefused && result.body;
    save(
      response
        ? { type: ActionTypes.GET_BANNER_CONFIG_JSON_SUCCEEDED, response }
        : { type: ActionTypes.GET_BANNER_CONFIG_JSON_FAILED },
    );
    offerDays.banners = response ? today() : '';
    return Boolean(response);
  },
  changesAfter: ['connection'],
  isNeeded: () => offerDays.banners !== today(),
});

const appConfig = keepCurrent({
  request: getAppConfigJSON,
  save(result) {
    // `result` is undefined if the app has registered no URL. That case ends in the same failure
    // action as a failed request.
    const response = result?.success && result.body;
    save(
      response
        ? { type: ActionTypes.GET_APP_CONFIG_SUCCEEDED, response }
        : { type: ActionTypes.GET_APP_CONFIG_FAILED },
    );
    return Boolean(response);
  },
  changesAfter: [],
  isForEverybody: true,
});

function* reloadAddCashBanners(): Generator {
  yield call(addCashBanners.reload);
}

function* getShareImage(): Generator {
  // An image in the store is kept, so later requests don't reach the server.
  if (getPlatformState().splashStore.shareImage) {
    return;
  }
  const result = yield* callAsync(fetchShareImage);
  const shareImage = result.success && result.body?.shareImage;
  if (shareImage) {
    yield putResult({ type: ActionTypes.SET_SHARE_IMAGE, shareImage });
  }
}

function* reloadBanners({ callback }: ReturnType<typeof getBannerConfigJSON>): Generator {
  // The callback runs after the reload has ended and gets its result.
  runCallback(callback, yield* callAsync(banners.reload));
}

/** Dispatches nothing if the file can't be loaded. The next request tries again. */
function* getLocationConfig(): Generator {
  if (getPlatformState().splashStore.bannedStates) {
    return;
  }
  const result = yield* callAsync(getLocationConfigJSON);
  if (result.success && result.body) {
    yield putResult({ type: ActionTypes.GET_LOCATION_CONFIG_SUCCESS, response: result.body });
  }
}

function* reloadAppConfig(): Generator {
  yield call(appConfig.reload);
}

export function* watchConfigurationRequests(): Generator {
  yield runLatest(ActionTypes.GET_CONFIG, getConfiguration);
  yield runLatest(ActionTypes.GET_APP_CONTENT_JSON, getAppContent);
  yield runLatest(ActionTypes.GET_ADD_CASH_BANNER_JSON, reloadAddCashBanners);
  yield runLatest(ActionTypes.GET_SHARE_IMAGE, getShareImage);
  // This is the one worker here that uses a callback from its action, so each request has to run
  // for its caller to get an answer.
  yield runEach(ActionTypes.GET_BANNER_CONFIG_JSON, reloadBanners);
  yield runLatest(ActionTypes.GET_LOCATION_CONFIG, getLocationConfig);
  yield runLatest(ActionTypes.GET_APP_CONFIG, reloadAppConfig);
}
