import { isDownloadManagerOn } from '@device/links/installedApps';
import { openLink } from '@device/links/links';
import { openBrowser } from '@device/links/openBrowser';
import { onReachability } from '@device/network/reachability';
import type { Reachability } from '@device/network/reachabilityTypes';
import { getPaymentApps } from '@device/payments/paymentApps';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { isIos } from '@device/phone/platform';
import { isWebUrl } from '@device/views/webPageTypes';

/** The store's page of an app; its package name follows. */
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

/** Tells whether anything on the phone pays by UPI; where that isn't known it tells nothing. */
export async function isUPIRegistered(callback: (isRegistered: boolean) => void): Promise<void> {
  const apps = await getPaymentApps().catch(() => undefined);
  if (apps) {
    callback(apps.length > 0);
  }
}

/** As it is now; null while it is not known yet. */
export function isNetworkAvailable(): Promise<Reachability> {
  return new Promise((resolve) => {
    const stop = onReachability((isReachable) => {
      resolve(isReachable);
      queueMicrotask(() => stop());
    });
  });
}

const LAST_LEVEL_WITH_OPENER = 30;

/** Up to Android 11 the app has a way to the browser of its own, which comes first. */
async function openExternalUrl(address: string): Promise<void> {
  const hasOpener = !isIos() && getDeviceInfo().apiLevel <= LAST_LEVEL_WITH_OPENER;
  if (!(hasOpener && isWebUrl(address) && (await openBrowser(address)))) {
    await openLink(address);
  }
}

/** Opens an address outside the app; `onOpened` runs only when that has worked. */
export async function openAdLink(address: string, onOpened?: () => void): Promise<void> {
  try {
    await openExternalUrl(address);
  } catch {
    return;
  }
  onOpened?.();
}
