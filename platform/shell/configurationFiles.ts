import type { Banner, LocationConfig } from '@platform/core/configurationRecords';
import { APP_TYPE } from '@platform/core/constants';
import { get } from '@platform/core/http';
import { KivoraPlatform } from '@platform/core/registry';
import type { Envelope } from '@platform/core/reply';
import { baseUrl, isFreeApp, s3Url } from '@platform/core/utils/build';

const SHARE_IMAGE_LIFETIME_MS = 300_000;

function isCasual(): boolean {
  return KivoraPlatform.getAppType() === APP_TYPE.CASUAL;
}

export function fetchAddCashBanner() {
  return get<Envelope<{ bannerUrls?: string[]; screenName: string }>>({
    url: `${baseUrl()}api/addCash/getBannerV2`,
  });
}

/** The URL changes every five minutes, so that caches don't return an old image. */
export function fetchShareImage() {
  const ofApp = isCasual() ? 'raraReferImage.json' : 'raw_image.json';
  const file = isFreeApp() ? 'raw_image_free.json' : ofApp;
  const period = Math.floor(Date.now() / SHARE_IMAGE_LIFETIME_MS);
  return get<{ shareImage?: string }>({ url: `${s3Url()}baseimages/${file}?ts=${period}` });
}

export function getBannerJSON() {
  return get<Envelope & { promoMessages?: { english?: Banner[] } }>({
    url: `${baseUrl()}api/banners`,
  });
}

/**
 * Files with the states where cash games are restricted. The first is for the company's other apps.
 */
export const LOCATION_CONFIG_FILES = {
  urlToFetchLocationConfig: 'app/locationConfig.json',
  urlToFetchRaraLocationConfig: 'app/raraTarvineLocationConfig.json',
} as const;

/** Fetches the app's own configuration file, if the app has registered its URL. */
export async function getAppConfigJSON() {
  const url = KivoraPlatform.getUrls().APP_CONFIG_URL;
  return url ? get<object>({ url }) : undefined;
}

export function getLocationConfigJSON() {
  const { urlToFetchRaraLocationConfig, urlToFetchLocationConfig } = LOCATION_CONFIG_FILES;
  const file = isCasual() ? urlToFetchRaraLocationConfig : urlToFetchLocationConfig;
  return get<LocationConfig>({ url: `${s3Url()}${file}?ts=` });
}
