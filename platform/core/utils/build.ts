import { isIos } from '@device/platform';
import { APP_TYPE } from '../constants';
import { KivoraPlatform } from '../registry';
import { getPlatformState } from '../store';

const DEFAULT_API_CALL_TIMEOUT = 65_000;

export function isFreeApp(): boolean {
  return Boolean(KivoraPlatform.getFreeAppConfig());
}

/** True exactly in the free build, which is the one in the store. */
export function isPaidPlaystoreFlavour(): boolean {
  return Boolean(KivoraPlatform.getUrls().IS_PLAYSTORE_APP);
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
  return getPlatformState().splashStore.apiCallTimeout || DEFAULT_API_CALL_TIMEOUT;
}

export function baseUrl(): string {
  return KivoraPlatform.getUrls().BASE_URL;
}

export function hostUrl(): string {
  return KivoraPlatform.getUrls().HOST_URL;
}

export function s3Url(): string {
  return KivoraPlatform.getUrls().S3_URL;
}

export function gstUrl(): string {
  return KivoraPlatform.getUrls().GST_URL;
}

export function chatSupportUrl(): string | undefined {
  return KivoraPlatform.getUrls().CHAT_SUPPORT_URL;
}
