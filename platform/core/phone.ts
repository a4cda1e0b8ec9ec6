import { getDeviceInfo } from '@device/deviceInfo';
import { isDownloadManagerOn } from '@device/installedApps';
import { openLink } from '@device/links';

/** The store's page of an app; its package name follows. */
const BASE_PLAYSOTRE_LINK = 'https://play.google.com/store/apps/details?id=';

export const isDownloadManagerEnabled = isDownloadManagerOn;

export const getAppVersionName = () => getDeviceInfo().appVersion;
const getPackageName = () => getDeviceInfo().bundleId;
export const getPlaystoreLink = () => BASE_PLAYSOTRE_LINK + getPackageName();

/** Opens an address outside the app; `onOpened` runs only when that has worked. */
export async function openAdLink(address: string, onOpened?: () => void): Promise<void> {
  try {
    await openLink(address);
  } catch {
    return;
  }
  onOpened?.();
}
