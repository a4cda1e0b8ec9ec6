import { fakeDevice } from '../phone/fakeDevice';
import { pageStore } from '../store/pageStore';

/** Storage key of the apps that were installed on the simulated phone: versions by package name. */
const KEY = 'installedPackages';

function installedPackages(): Record<string, string> {
  return pageStore.getRecord(KEY, {});
}

export function isAppInstalled(packageId: string): boolean {
  return fakeDevice.installedApps.includes(packageId) || packageId in installedPackages();
}

/** Returns the version of an app on the simulated phone: `built`, or a newer one from an update. */
export function installedVersionOf(packageId: string, built: string): string {
  const installed = installedPackages()[packageId] ?? '';
  return installed > built ? installed : built;
}

export function markInstalled(packageId: string, version: string): void {
  const packages = { ...installedPackages(), [packageId]: version };
  pageStore.set(KEY, JSON.stringify(packages));
}
