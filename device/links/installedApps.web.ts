import { openAlert } from '../dialogs/overlays';
import { standIn } from '../phone/standIn';
import { isOnPhone } from './phoneApps';

/** The apps of the phone that the browser stands for. */
export async function getInstalledApps(): Promise<string[]> {
  return standIn.installedApps;
}

export async function isPackageInstalled(packageId: string): Promise<boolean> {
  return isOnPhone(packageId);
}

/** Brings an installed app to the front; fails when it isn't there. */
export async function openApp(packageId: string): Promise<void> {
  if (!isOnPhone(packageId)) {
    throw new Error(`${packageId} is not installed`);
  }
  const message = 'On a phone this app would open now.';
  openAlert({ title: packageId, message, buttons: [{ text: 'Close' }] });
}

/** Whether the system's download manager is on. */
export async function isDownloadManagerOn(): Promise<boolean> {
  return standIn.downloadManagerOn;
}
