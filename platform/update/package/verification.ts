import { files } from '@device/files/files';
import { getBuildType } from '@device/phone/deviceInfo';
import type { PackageUrls, PackageUrlsByAbi } from '@platform/core/configurationRecords';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { getPlatformState } from '@platform/core/store';
import {
  DEVICE_DATA,
  getApkDownloadPath,
  getApkHash,
  getDefaultAppDownloadURLs,
} from '../constants';
import { trackUpdate } from '../events';

export async function is64bit(): Promise<boolean> {
  return (await getBuildType()) === DEVICE_DATA._64Bit;
}

/** The package and its digest for this phone's processor. */
export async function packageUrlsFor(
  addresses: PackageUrlsByAbi | undefined = getPlatformState().splashStore.appUpdateConfig
    .apkAndHashDownloadUrls,
): Promise<PackageUrls> {
  const { _64Bit, _32Bit } = addresses ?? getDefaultAppDownloadURLs();
  return (await is64bit()) ? _64Bit : _32Bit;
}

/** Whether the package is, byte for byte, the one whose digest was published. */
async function isGenuine(): Promise<boolean> {
  const digest = (await files.readText(getApkHash())).trim();
  return digest !== '' && (await files.md5(getApkDownloadPath())).trim() === digest;
}

/** Looks and leaves everything as it is. */
export async function isAppAlreadyDownloadedV2(): Promise<boolean> {
  try {
    const isHashValid = await isGenuine();
    trackUpdate('MPF_VALIDATE_HASH', { isHashValid });
    return isHashValid;
  } catch (error) {
    trackUpdate('MPF_HASH_FILE_NOT_FOUND', { error });
    return false;
  }
}

/** Removes a package that is not what was published. */
export async function validateHash(): Promise<boolean> {
  try {
    if (await isGenuine()) {
      return true;
    }
    await Promise.all([getApkDownloadPath(), getApkHash()].map(removeExistingFile));
    await AsyncStorageProvider.setDefaultUpdateStatus();
  } catch {
    // Without a digest nothing is known against the package; it is only not installed.
  }
  return false;
}

/** Fails when the phone refuses. */
export function deleteFile(path: string): Promise<void> {
  return files.remove(path);
}

export async function removeExistingFile(path?: string): Promise<void> {
  if (!path || !(await files.exists(path))) {
    return;
  }
  if (path === getApkDownloadPath()) {
    void AsyncStorageProvider.setDefaultUpdateStatus();
  }
  await files.remove(path);
}

export function deleteExistingFiles(): void {
  for (const path of [getApkDownloadPath(), getApkHash()]) {
    removeExistingFile(path).catch(() => {});
  }
}
