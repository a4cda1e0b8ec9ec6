import type { Banner, LocationConfig } from '@platform/core/configurationRecords';
import { APP_TYPE } from '@platform/core/constants';
import { get } from '@platform/core/http';
import { KivoraPlatform } from '@platform/core/registry';
import type { Envelope } from '@platform/core/reply';
import { baseUrl, isFreeApp, s3Url } from '@platform/core/utils/build';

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
  const ofApp = isCasual() ? 'raraReferImage.json' : 'raw_image.json';
  const file = isFreeApp() ? 'raw_image_free.json' : ofApp;
  const period = Math.floor(Date.now() / SHARE_IMAGE_LIFETIME);
  return get<{ shareImage?: string }>({ url: `${s3Url()}baseimages/${file}?ts=${period}` });
}

export function getBannerJSON() {
  return get<Envelope & { promoMessages?: { english?: Banner[] } }>({
    url: `${baseUrl()}api/banners`,
  });
}

/** Where cash games are barred; the first for the maker's other apps. */
export const LOCATION_CONFIG_FILES = {
  urlToFetchLocationConfig: 'app/locationConfig.json',
  urlToFetchRaraLocationConfig: 'app/raraTarvineLocationConfig.json',
} as const;

/** Only an app that registered an address has this file. */
export async function getAppConfigJSON() {
  const url = KivoraPlatform.getUrls().APP_CONFIG_URL;
  return url ? get<object>({ url }) : undefined;
}

export function getLocationConfigJSON() {
  const { urlToFetchRaraLocationConfig, urlToFetchLocationConfig } = LOCATION_CONFIG_FILES;
  const file = isCasual() ? urlToFetchRaraLocationConfig : urlToFetchLocationConfig;
  return get<LocationConfig>({ url: `${s3Url()}${file}?ts=` });
}
