/*
 * Checks a previously downloaded package and opens the install offer for it. The hash is fetched
 * first, because its result goes into the package check. Only a package that passes and belongs to
 * a newer version leads to the pop-up.
 */
import { AsyncStorageProvider } from '@platform/core/preferences';
import { getPlatformState } from '@platform/core/store';
import { getApkDownloadPath } from './constants';
import { handleAutoUpdatePopUp } from './offers';
import { downloadHash } from './package/download';
import { hasPackageToInstall, packageUrlsFor } from './package/verification';
import { isAppUpdateAvailable } from './updateRules';

/** Offers an app package that was downloaded earlier, if it is still the newest one. */
export async function showAutoUpdatePopUp(allowedRoutes: readonly string[]): Promise<void> {
  const { hash } = await packageUrlsFor();
  const hasNewDigest = await downloadHash(hash);
  // Read after the hash has arrived, so the settings are those of this moment.
  const { installedApkVersion, latestApkVersion, showFeaturePopup } =
    getPlatformState().splashStore.appUpdateConfig;
  const isDownloaded = await hasPackageToInstall(hasNewDigest);
  if (isDownloaded && isAppUpdateAvailable(installedApkVersion, latestApkVersion)) {
    // The stored flags are written one after another before the offer appears.
    await AsyncStorageProvider.setAPKInstallStatus(true);
    await AsyncStorageProvider.setAPKProgress(false);
    await AsyncStorageProvider.setAPKDownloadStatus(false);
    const path = getApkDownloadPath();
    handleAutoUpdatePopUp(path, latestApkVersion, allowedRoutes, showFeaturePopup);
  }
}
