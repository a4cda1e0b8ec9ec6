import { getAppSignature } from '@device/appSignature';
import { getDeviceInfo, getSecureDeviceId } from '@device/deviceInfo';
import { getInstalledApps, getPaymentApps, isDownloadManagerOn } from '@device/installedApps';
import { openLink } from '@device/links';
import { isIos } from '@device/platform';
import { getReachability } from '@device/reachability';

/** The store's page of an app; its package name follows. */
const BASE_PLAYSOTRE_LINK = 'https://play.google.com/store/apps/details?id=';

export const fetchUserInstalledApps = async () => (isIos() ? [] : getInstalledApps());
export const fetchInstalledUPIApps = async () => (isIos() ? [] : getPaymentApps());
export const isUPIRegistered = async () => (await fetchInstalledUPIApps()).length > 0;
export const isDownloadManagerEnabled = isDownloadManagerOn;

export const getDeviceId = getSecureDeviceId;
export const getAppVersionName = () => getDeviceInfo().appVersion;
export const getVersionCode = () => getDeviceInfo().buildNumber;
export const getPackageName = () => getDeviceInfo().bundleId;
export const getPlaystoreLink = () => BASE_PLAYSOTRE_LINK + getPackageName();

/** What the package was signed with; part of the proof that the genuine app asks for a code. */
export const getAppSecretKey = getAppSignature;

/** Null while it is not known yet. */
export const isNetworkAvailable = getReachability;

/** Opens an address outside the app; `onOpened` runs only when that has worked. */
export async function openAdLink(address: string, onOpened?: () => void): Promise<void> {
  try {
    await openLink(address);
  } catch {
    return;
  }
  onOpened?.();
}
