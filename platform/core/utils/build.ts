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
 * Returns whether this build is installed from a store, paid or not. In this app only the free
 * build is. Some of the company's other apps also have paid builds in a store, for which
 * `isFreeApp()` is false.
 */
export function isPaidPlaystoreFlavour(): boolean {
  return Boolean(KivoraPlatform.getUrls().IS_PLAYSTORE_APP);
}

/** Same as `isIos`, under the name that some of the company's apps use. */
export function iOSDevice(): boolean {
  return isIos();
}

/** Always false: there are no light builds any more. */
export function isLiteFlavour(): boolean {
  return false;
}

/** Returns the server's name and number for this app, or {} before the app has registered them. */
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

/** Returns the timeout for requests to the backend, in milliseconds. */
export function getApiCallTimeout(): number {
  return getPlatformState().splashStore.apiCallTimeout || API_CALL_TIMEOUT;
}

export function baseUrl(): string {
  return KivoraPlatform.getUrls().BASE_URL;
}

export function hostUrl(): string {
  return KivoraPlatform.getUrls().HOST_URL;
}

/** Pages of the company's website. */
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
