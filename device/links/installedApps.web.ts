import { openAlert } from '../dialogs/overlays';
import { fakeDevice } from '../phone/fakeDevice';
import { isAppInstalled } from './simulatedApps';

/** Returns the package names of the apps on the simulated phone. */
export async function getInstalledApps(): Promise<string[]> {
  return fakeDevice.installedApps;
}

export async function isPackageInstalled(packageId: string): Promise<boolean> {
  return isAppInstalled(packageId);
}

/** Shows an alert instead of opening the app. Rejects if it isn't installed on the simulated phone. */
export async function openApp(packageId: string): Promise<void> {
  if (!isAppInstalled(packageId)) {
    throw new Error(`${packageId} is not installed`);
  }
  const message = 'On a phone this app would open now.';
  openAlert({ title: packageId, message, buttons: [{ text: 'Close' }] });
}

export async function isDownloadManagerOn(): Promise<boolean> {
  return fakeDevice.downloadManagerOn;
}
