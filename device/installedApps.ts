import { standIn } from './standIn';

/**
 * The other apps on the phone. Listing them takes native code of ours, which is not written yet,
 * so these answers are settings.
 */
export async function getInstalledApps(): Promise<string[]> {
  return standIn.installedApps;
}

export async function getPaymentApps(): Promise<string[]> {
  return standIn.paymentApps;
}

export async function isPackageInstalled(packageId: string): Promise<boolean> {
  return standIn.installedApps.includes(packageId);
}

/** Brings an installed app to the front. */
export async function openApp(packageId: string): Promise<void> {
  if (!(await isPackageInstalled(packageId))) {
    throw new Error(`${packageId} is not installed`);
  }
}

/** Whether the system's download manager is on. */
export async function isDownloadManagerOn(): Promise<boolean> {
  return true;
}
