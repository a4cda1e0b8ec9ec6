import { AsyncStorageProvider } from '@platform/core/preferences';
import { getPlatformState } from '@platform/core/store';
import { getApkDownloadPath } from './constants';
import { handleAutoUpdatePopUp } from './offers';
import { downloadHash } from './package/download';
import { isAppAlreadyDownloadedV2, packageUrlsFor } from './package/verification';
import { isAppUpdateAvailable } from './updateRules';

/** Offers a package that has come before, where it is still the one to have. */
export async function showAutoUpdatePopUp(allowedRoutes: readonly string[]): Promise<void> {
  const { hash } = await packageUrlsFor();
  await downloadHash(hash);
  const { installedApkVersion, latestApkVersion, showFeaturePopup } =
    getPlatformState().splashStore.appUpdateConfig;
  const isHere = await isAppAlreadyDownloadedV2();
  if (isHere && isAppUpdateAvailable(installedApkVersion, latestApkVersion)) {
    await AsyncStorageProvider.setAPKInstallStatus(true);
    await AsyncStorageProvider.setAPKProgress(false);
    await AsyncStorageProvider.setAPKDownloadStatus(false);
    const path = getApkDownloadPath();
    handleAutoUpdatePopUp(path, latestApkVersion, allowedRoutes, showFeaturePopup);
  }
}
