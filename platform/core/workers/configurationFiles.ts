/*
 * Requests the configuration that the server and the file storage hold for the app. Each function
 * works out an address from the kind of app or build at the time of the call and returns the reply
 * of `get`. Nothing is stored or checked here, so callers have to handle failed requests and
 * missing fields, most of which are optional in the types.
 */
import type { Banner, UpdateConfigs } from '../configurationRecords';
import { APP_TYPE } from '../constants';
import { get } from '../http';
import { KivoraPlatform } from '../registry';
import type { Envelope } from '../reply';
import { baseUrl, isFreeApp, s3Url } from '../utils/build';

const UPDATE_FILE_TIMEOUT = 5000;
const SHARE_IMAGE_LIFETIME = 300_000;

function isCasual(): boolean {
  return KivoraPlatform.getAppType() === APP_TYPE.CASUAL;
}

export function fetchAddCashBanner() {
  return get<Envelope<{ bannerUrls?: string[]; screenName: string }>>({
    url: `${baseUrl()}api/addCash/getBannerV2`,
  });
}

/** The address changes every five minutes, so that caches on the way don't keep an old picture. */
export function fetchShareImage() {
  // A free build takes its own file whatever the app type is.
  const ofApp = isCasual() ? 'raraReferImage.json' : 'raw_image.json';
  const file = isFreeApp() ? 'raw_image_free.json' : ofApp;
  // The number stays the same for 300,000 ms: the times 900,000 and 1,199,999 both give 3, and
  // 1,200,000 gives 4. Within a period, caches can still serve the picture.
  const period = Math.floor(Date.now() / SHARE_IMAGE_LIFETIME);
  return get<{ shareImage?: string }>({ url: `${s3Url()}baseimages/${file}?ts=${period}` });
}

export function getBannerJSON() {
  return get<Envelope & { promoMessages?: { english?: Banner[] } }>({
    url: `${baseUrl()}api/banners`,
  });
}

export function getLocationConfigJSON() {
  const file = isCasual() ? 'raraTarvineLocationConfig.json' : 'locationConfig.json';
  return get<{ bannedStates?: Record<string, string[]>; coordinates?: object }>({
    url: `${s3Url()}app/${file}?ts=`,
  });
}

export function getAppUpdateConfigJSON() {
  const file = KivoraPlatform.getUseTestAppUpdateConfig()
    ? 'appUpdatesConfigTest.json'
    : 'appUpdatesConfig.json';
  // Among the requests here, only this one sets its own `timer`.
  return get<Record<string, UpdateConfigs | undefined>>({
    url: `${s3Url()}app/${file}?ts=`,
    timer: UPDATE_FILE_TIMEOUT,
  });
}

/** Only an app that registered an address has this file. */
export async function getAppConfigJSON() {
  // Without a registered address no request is made, and the promise resolves to undefined.
  const url = KivoraPlatform.getUrls().APP_CONFIG_URL;
  return url ? get<object>({ url }) : undefined;
}
