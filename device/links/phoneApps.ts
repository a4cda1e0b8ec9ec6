import { fakeDevice } from '../phone/fakeDevice';
import { pageStore } from '../store/pageStore';

/** What was installed on the phone that a browser stands for: versions by package name. */
const KEY = 'installedPackages';

function installedPackages(): Record<string, string> {
  return pageStore.getRecord(KEY, {});
}

export function isOnPhone(packageId: string): boolean {
  return fakeDevice.installedApps.includes(packageId) || packageId in installedPackages();
}

/** An update may have taken the place of the version that the app was built as. */
export function versionOnPhone(packageId: string, built: string): string {
  const installed = installedPackages()[packageId] ?? '';
  return installed > built ? installed : built;
}

export function markInstalled(packageId: string, version: string): void {
  const packages = { ...installedPackages(), [packageId]: version };
  pageStore.set(KEY, JSON.stringify(packages));
}
