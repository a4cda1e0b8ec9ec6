import { getApplicationIconAsync, openApplication } from 'expo-intent-launcher';

/**
 * Returns the package names of the apps on the phone. The list is empty for now: reading it needs
 * native code, which is not written yet.
 */
export async function getInstalledApps(): Promise<string[]> {
  return [];
}

/** Asks for the app's icon, because that request fails only if the app isn't installed. */
export function isPackageInstalled(packageId: string): Promise<boolean> {
  return getApplicationIconAsync(packageId).then(
    () => true,
    () => false,
  );
}

/** Opens another app. Rejects if it isn't installed. */
export async function openApp(packageId: string): Promise<void> {
  openApplication(packageId);
}

/** Always true: the app downloads files without Android's download manager. */
export async function isDownloadManagerOn(): Promise<boolean> {
  return true;
}
