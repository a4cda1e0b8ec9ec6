import { getApplicationIconAsync, openApplication } from 'expo-intent-launcher';

/** The other apps on the phone. Listing them takes native code of ours, which is not written yet. */
export async function getInstalledApps(): Promise<string[]> {
  return [];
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

/** Whether the system's download manager is on, which the app does without. */
export async function isDownloadManagerOn(): Promise<boolean> {
  return true;
}
