import { files } from '@device/files/files';
import { getBuildType, getDeviceInfo } from '@device/phone/deviceInfo';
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

/** Returns the URLs of the package and its digest for this phone's processor. */
export async function packageUrlsFor(
  urls: PackageUrlsByAbi | undefined = getPlatformState().splashStore.appUpdateConfig
    .apkAndHashDownloadUrls,
): Promise<PackageUrls> {
  const { _64Bit, _32Bit } = urls ?? getDefaultAppDownloadURLs();
  return (await is64bit()) ? _64Bit : _32Bit;
}

/**
 * Returns whether the digest of the downloaded package is the published one. Rejects if a file is
 * missing.
 */
async function isGenuine(): Promise<boolean> {
  const digest = (await files.readText(getApkHash())).trim();
  return digest !== '' && (await files.md5(getApkDownloadPath())).trim() === digest;
}

/** Returns whether a genuine package is on the phone. Deletes nothing, unlike `validateHash`. */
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

/**
 * Returns whether a package is on the phone that can update this app. `hasNewDigest` tells whether the
 * newest digest has just been downloaded. An older one also matches an outdated package. If the app has
 * been updated since the download, that package has probably been installed already, and must not be
 * installed again and again.
 */
export async function hasPackageToInstall(hasNewDigest: boolean): Promise<boolean> {
  const isNewer =
    hasNewDigest || (await AsyncStorageProvider.getAPKDownloader()) === getDeviceInfo().appVersion;
  return isNewer && isAppAlreadyDownloadedV2();
}

/**
 * Returns whether a genuine package is on the phone. Deletes a package whose digest differs from
 * the published one.
 */
export async function validateHash(): Promise<boolean> {
  try {
    if (await isGenuine()) {
      return true;
    }
    await Promise.all([getApkDownloadPath(), getApkHash()].map(removeExistingFile));
    await AsyncStorageProvider.setDefaultUpdateStatus();
  } catch {
    // A file is missing. Without the digest the package may still be genuine, so keep it.
  }
  return false;
}

/** Rejects if the file can't be deleted. */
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
