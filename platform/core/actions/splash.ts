/*
 * Defines the actions that load the app's configuration: general settings, content, banners, the
 * share image, location rules and updates. The functions build requests without data, apart from a
 * callback for the banners and a route. The sagas answer with a `SplashResult`, whose success
 * members carry the loaded part. The parts have separate requests and results, so one can fail
 * while the others succeed.
 */
import type {
  AppConfigRecord,
  AppContentRecord,
  Banner,
  LocationConfig,
  UpdateConfigs,
} from '../configurationRecords';
import type { CallResult } from '../reply';

/**
 * Several names are close but have different strings. `GET_LOCATION_CONFIG_FAILED` belongs to
 * `SplashResult`, and a handler for `GET_LOCATION_CONFIG_FAILURE` doesn't receive it. `GET_CONFIG`
 * and `GET_APP_CONFIG` are likewise two separate requests.
 */
export const ActionTypes = {
  GET_CONFIG: 'KIVORA_GET_CONFIG',
  GET_CONFIG_SUCCEEDED: 'KIVORA_GET_CONFIG_SUCCEEDED',
  GET_APP_CONTENT_JSON: 'KIVORA_GET_APP_CONTENT_JSON',
  GET_APP_CONTENT_SUCCEEDED: 'KIVORA_GET_APP_CONTENT_SUCCEEDED',
  GET_ADD_CASH_BANNER_JSON: 'KIVORA_GET_ADD_CASH_BANNER_JSON',
  GET_ADD_CASH_BANNER_JSON_SUCCEEDED: 'KIVORA_GET_ADD_CASH_BANNER_JSON_SUCCEEDED',
  GET_SHARE_IMAGE: 'GET_SHARE_IMAGE',
  SET_SHARE_IMAGE: 'SET_SHARE_IMAGE',
  GET_BANNER_CONFIG_JSON: 'KIVORA_GET_BANNER_CONFIG_JSON',
  GET_BANNER_CONFIG_JSON_SUCCEEDED: 'KIVORA_GET_BANNER_CONFIG_JSON_SUCCEEDED',
  GET_BANNER_CONFIG_JSON_FAILED: 'KIVORA_GET_BANNER_CONFIG_JSON_FAILED',
  GET_LOCATION_CONFIG: 'GET_LOCATION_CONFIG',
  GET_LOCATION_CONFIG_SUCCESS: 'GET_LOCATION_CONFIG_SUCCESS',
  GET_LOCATION_CONFIG_FAILURE: 'GET_LOCATION_CONFIG_FAILURE',
  GET_LOCATION_CONFIG_JSON: 'GET_LOCATION_CONFIG_JSON',
  GET_LOCATION_CONFIG_FAILED: 'KIVORA_GET_LOCATION_CONFIG_FAILED',
  SERVER_APP_UPDATE: 'SERVER_APP_UPDATE',
  GET_APPUPDATE_CONFIG_JSON: 'KIVORA_GET_APPUPDATE_CONFIG_JSON',
  GET_APPUPDATE_CONFIG_JSON_SUCCEEDED: 'KIVORA_GET_APPUPDATE_CONFIG_JSON_SUCCEEDED',
  GET_APPUPDATE_CONFIG_JSON_FAILED: 'KIVORA_GET_APPUPDATE_CONFIG_JSON_FAILED',
  SHOWN_NON_MANDATORY_UPDATE_POPUP: 'SHOWN_NON_MANDATORY_UPDATE_POPUP',
  SET_CURRENT_ROUTE: 'SET_CURRENT_ROUTE',
  GET_APP_CONFIG: 'GET_APP_CONFIG',
  GET_APP_CONFIG_SUCCEEDED: 'GET_APP_CONFIG_SUCCEEDED',
  GET_APP_CONFIG_FAILED: 'GET_APP_CONFIG_FAILED',
} as const;

export function getConfigAction() {
  return { type: ActionTypes.GET_CONFIG };
}

export function getAppContentJSON() {
  return { type: ActionTypes.GET_APP_CONTENT_JSON };
}

export function getAddCashBannerConfigJSON() {
  return { type: ActionTypes.GET_ADD_CASH_BANNER_JSON };
}

/**
 * The answer is `SET_SHARE_IMAGE`, which holds a string under `shareImage` and not under
 * `response` as the other loaded parts do.
 */
export function getShareImage() {
  return { type: ActionTypes.GET_SHARE_IMAGE };
}

export function getLocationConfig() {
  return { type: ActionTypes.GET_LOCATION_CONFIG };
}

export function getAppUpdateData() {
  return { type: ActionTypes.GET_APPUPDATE_CONFIG_JSON };
}

/**
 * Not the same as `getConfigAction`: this request is answered by `GET_APP_CONFIG_SUCCEEDED`, whose
 * response is typed only as an object.
 */
export function getAppConfig() {
  return { type: ActionTypes.GET_APP_CONFIG };
}

export function shownNonMandatoryUpdatePopUp() {
  return { type: ActionTypes.SHOWN_NON_MANDATORY_UPDATE_POPUP };
}

/**
 * The callback is optional and lets the caller learn the result directly, besides the action that
 * reaches the store.
 */
export function getBannerConfigJSON(callback?: (result: CallResult) => void) {
  return { type: ActionTypes.GET_BANNER_CONFIG_JSON, callback };
}

/** Sets the screen that is visible while an update is offered. */
export function setCurrentRoute(route?: string) {
  return { type: ActionTypes.SET_CURRENT_ROUTE, payload: { route } };
}

/** Actions that the sagas dispatch when a part of the configuration was loaded or has failed. */
export type SplashResult =
  | { type: typeof ActionTypes.GET_CONFIG_SUCCEEDED; response: AppConfigRecord }
  | { type: typeof ActionTypes.GET_APP_CONTENT_SUCCEEDED; response: AppContentRecord }
  | { type: typeof ActionTypes.GET_ADD_CASH_BANNER_JSON_SUCCEEDED; response: Banner[] }
  | { type: typeof ActionTypes.SET_SHARE_IMAGE; shareImage: string }
  | {
      type: typeof ActionTypes.GET_BANNER_CONFIG_JSON_SUCCEEDED;
      /**
       * Both levels are optional, so read the list as `promoMessages?.english`. The banners for
       * adding cash, in contrast, arrive as a plain list.
       */
      response: { promoMessages?: { english?: Banner[] } };
    }
  | { type: typeof ActionTypes.GET_BANNER_CONFIG_JSON_FAILED }
  | { type: typeof ActionTypes.GET_LOCATION_CONFIG_SUCCESS; response: LocationConfig }
  | { type: typeof ActionTypes.GET_LOCATION_CONFIG_FAILED }
  | {
      type: typeof ActionTypes.GET_APPUPDATE_CONFIG_JSON_SUCCEEDED;
      /**
       * Either field can be absent, so a success doesn't prove that there is an update to offer.
       */
      response: { updateConfig?: UpdateConfigs; installedCodePushVersion?: string };
    }
  | { type: typeof ActionTypes.GET_APPUPDATE_CONFIG_JSON_FAILED }
  | { type: typeof ActionTypes.GET_APP_CONFIG_SUCCEEDED; response: object }
  | { type: typeof ActionTypes.GET_APP_CONFIG_FAILED };
