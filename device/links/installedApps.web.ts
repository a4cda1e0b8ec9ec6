import { openAlert } from '../dialogs/overlays';
import { fakeDevice } from '../phone/fakeDevice';
import { isOnPhone } from './phoneApps';

/** The apps of the phone that the browser stands for. */
export async function getInstalledApps(): Promise<string[]> {
  return fakeDevice.installedApps;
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
  return fakeDevice.downloadManagerOn;
}
