import { getDeviceInfo } from '@device/phone/deviceInfo';
import { isIos } from '@device/phone/platform';
import { API_CALL_TIMEOUT } from '../configurationDefaults';
import { APP_TYPE } from '../constants';
import { KivoraPlatform } from '../registry';
import { getPlatformState } from '../store';

export function isFreeApp(): boolean {
  return Boolean(KivoraPlatform.getFreeAppConfig());
}

/**
 * Whether the build comes from the store, paid or not. Here that is the free one alone; others of the
 * maker's apps have paid builds there, for which `isFreeApp()` says no.
 */
export function isPaidPlaystoreFlavour(): boolean {
  return Boolean(KivoraPlatform.getUrls().IS_PLAYSTORE_APP);
}

/** The device's system, by the name that some of the maker's apps ask for. */
export function iOSDevice(): boolean {
  return isIos();
}

/** No app has a light build any more. */
export function isLiteFlavour(): boolean {
  return false;
}

/** What the server calls this package; unknown until the app has registered itself. */
export function getServerAppType(): { appType?: string; appTypeId?: number } {
  return KivoraPlatform.getAppTypeMapping()[getDeviceInfo().bundleId] ?? {};
}

export function getGameName(): string {
  switch (KivoraPlatform.getAppType()) {
    case APP_TYPE.RUMMY:
      return 'Rummy';
    case APP_TYPE.CASUAL:
      return 'Rara';
    default:
      return 'game';
  }
}

export const MissionAppType = {
  android: 'android',
  androidPlaystore: 'app-playstore',
  ios: 'ios',
} as const;

export function getMissionsAppType(): string {
  if (isIos()) {
    return MissionAppType.ios;
  }
  return isPaidPlaystoreFlavour() ? MissionAppType.androidPlaystore : MissionAppType.android;
}

/** Milliseconds after which a call to the backend is given up. */
export function getApiCallTimeout(): number {
  return getPlatformState().splashStore.apiCallTimeout || API_CALL_TIMEOUT;
}

export function baseUrl(): string {
  return KivoraPlatform.getUrls().BASE_URL;
}

export function hostUrl(): string {
  return KivoraPlatform.getUrls().HOST_URL;
}

/** Pages of the product's web site. */
export const STATIC_URL = {
  get freshdesk() {
    return `${hostUrl()}/freshdesk.html`;
  },
  get howToPlay() {
    return `${hostUrl()}/help/#watchvideo`;
  },
};

export function s3Url(): string {
  return KivoraPlatform.getUrls().S3_URL;
}

export function gstUrl(): string {
  return KivoraPlatform.getUrls().GST_URL;
}

export function chatSupportUrl(): string | undefined {
  return KivoraPlatform.getUrls().CHAT_SUPPORT_URL;
}
