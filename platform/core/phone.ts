import { isDownloadManagerOn } from '@device/links/installedApps';
import { openLink } from '@device/links/links';
import { openBrowser } from '@device/links/openBrowser';
import { onReachability } from '@device/network/reachability';
import type { Reachability } from '@device/network/reachabilityTypes';
import { getPaymentApps } from '@device/payments/paymentApps';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { isIos } from '@device/phone/platform';
import { isWebUrl } from '@device/views/webPageTypes';

/** URL of an app's page in the store, to which the package name is added. */
const BASE_PLAYSOTRE_LINK = 'https://play.google.com/store/apps/details?id=';

export const isDownloadManagerEnabled = isDownloadManagerOn;

export const getAppVersionName = () => getDeviceInfo().appVersion;
const getPackageName = () => getDeviceInfo().bundleId;
export const getPlaystoreLink = () => BASE_PLAYSOTRE_LINK + getPackageName();

export function getVersionCode(): string {
  return getDeviceInfo().buildNumber;
}

export async function fetchInstalledUPIApps(): Promise<string[]> {
  return isIos() ? [] : getPaymentApps();
}

/**
 * Calls `callback` with whether an app on the phone can pay by UPI. Doesn't call it if that is
 * unknown.
 */
export async function isUPIRegistered(callback: (isRegistered: boolean) => void): Promise<void> {
  const apps = await getPaymentApps().catch(() => undefined);
  if (apps) {
    callback(apps.length > 0);
  }
}

/** Returns whether the backend can be reached now, or null if that is not known yet. */
export function isNetworkAvailable(): Promise<Reachability> {
  return new Promise((resolve) => {
    const stop = onReachability((isReachable) => {
      resolve(isReachable);
      queueMicrotask(() => stop());
    });
  });
}

const MAX_API_LEVEL_WITH_OPENER = 30;

/**
 * Opens a URL outside the app. Up to Android 11, web pages are first tried with the app's own
 * native module.
 */
async function openExternalUrl(url: string): Promise<void> {
  const hasOwnOpener = !isIos() && getDeviceInfo().apiLevel <= MAX_API_LEVEL_WITH_OPENER;
  if (!(hasOwnOpener && isWebUrl(url) && (await openBrowser(url)))) {
    await openLink(url);
  }
}

/** Opens a URL outside the app, and calls `onOpened` only if that worked. */
export async function openAdLink(url: string, onOpened?: () => void): Promise<void> {
  try {
    await openExternalUrl(url);
  } catch {
    return;
  }
  onOpened?.();
}
