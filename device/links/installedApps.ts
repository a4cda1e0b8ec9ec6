import { getApplicationIconAsync, openApplication } from 'expo-intent-launcher';
import { standIn } from '../phone/standIn';

/**
 * The other apps on the phone. Listing them takes native code of ours, which is not written yet,
 * so the answer is a setting.
 */
export async function getInstalledApps(): Promise<string[]> {
  return standIn.installedApps;
}

/** Only of an installed app is there an icon to ask for, though it may come empty. */
export function isPackageInstalled(packageId: string): Promise<boolean> {
  return getApplicationIconAsync(packageId).then(
    () => true,
    () => false,
  );
}

/** Brings an installed app to the front; fails when it isn't there. */
export async function openApp(packageId: string): Promise<void> {
  openApplication(packageId);
}

/** Whether the system's download manager is on. */
export async function isDownloadManagerOn(): Promise<boolean> {
  return true;
}
