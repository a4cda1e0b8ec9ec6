import { AsyncStorageProvider } from '@platform/core/preferences';
import type { PlatformState } from '@platform/core/slices';
import { getPlatformState } from '@platform/core/store';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { allowedRoutes } from './allowedRoutes';
import { getApkDownloadPath, getApkHash } from './constants';
import { trackUpdate, trackUpdateEngagement, trackUpdateInBothServices } from './events';
import { handleAutoUpdatePopUp } from './offers';
import { downloadApk, downloadHash } from './package/download';
import { isSpaceAvaialableInDevice, showNoSpaceToast } from './package/space';
import { hasPackageToInstall, packageUrlsFor, removeExistingFile } from './package/verification';
import { updateConfigOf } from './store/storePage';
import { hasMandatoryUpdate, isAppUpdateAvailable, isMandatoryUpdate } from './updateRules';

function versionDetails() {
  const { installedApkVersion, latestApkVersion, mandatoryUpdateVersion } = updateConfigOf(
    getPlatformState(),
  );
  return {
    user_id: getPlatformState().authStore.userId,
    installed_apk_version: installedApkVersion,
    latest_apk_version: latestApkVersion,
    is_mandatory_update: isMandatoryUpdate(installedApkVersion, mandatoryUpdateVersion),
  };
}

function isUpdateAvailable(): boolean {
  const { installedApkVersion, latestApkVersion } = updateConfigOf(getPlatformState());
  return isAppUpdateAvailable(installedApkVersion, latestApkVersion);
}

/** Tells analytics that a verified package is on the phone, and offers to install it. */
function offerDownloadedPackage(path: string): void {
  trackUpdateEngagement('DOWNLOAD_SUCCESS_CALLBACK', versionDetails());
  trackUpdate('MPF_AUTO_DOWNLOAD_SUCCESS', versionDetails());
  if (!getPlatformState().splashStore.shownNonMandatoryUpdatePopUp) {
    const { latestApkVersion } = updateConfigOf(getPlatformState());
    handleAutoUpdatePopUp(path, latestApkVersion, allowedRoutes());
  }
}

/**
 * Starts the background download, unless the package is already on the phone. If the last download
 * was interrupted, this only resets the saved status, and the next start of the app downloads
 * again.
 */
async function autoUpdateInitiate(
  url: string | undefined,
  callback: (path: string) => void,
  is_apk_downloaded: boolean,
  hashUrl: string,
): Promise<void> {
  const is_apk_download_inprogress = await AsyncStorageProvider.getAPKProgress();
  const details = { url, is_apk_downloaded, is_apk_download_inprogress };
  trackUpdateInBothServices('AUTO_DOWNLOAD_INITIATE', details);
  if (is_apk_downloaded) {
    callback(getApkDownloadPath());
  } else if (url && !is_apk_download_inprogress) {
    void downloadApk(url, callback);
    void downloadHash(hashUrl);
  } else {
    await AsyncStorageProvider.setDefaultUpdateStatus();
    trackUpdateInBothServices('AUTO_DOWNLOAD_INITIATE_FAILED', details);
  }
}

async function checkForPackage(): Promise<void> {
  trackUpdateEngagement('CHECK_FOR_UPDATES', versionDetails());
  trackUpdate('MPF_CHECK_FOR_UPDATES');
  const { apk, hash } = await packageUrlsFor();
  const isDownloaded = await hasPackageToInstall(await downloadHash(hash));
  if (!isUpdateAvailable()) {
    await removeExistingFile(getApkDownloadPath());
    await removeExistingFile(getApkHash());
    return;
  }
  if (isDownloaded) {
    trackUpdate('MPF_AUTO_UPDATE_ALREADY_DOWNLOADED', versionDetails());
    await AsyncStorageProvider.setAPKInstallStatus(true);
    await AsyncStorageProvider.setAPKProgress(false);
    await AsyncStorageProvider.setAPKDownloadStatus(false);
    offerDownloadedPackage(getApkDownloadPath());
    return;
  }
  trackUpdateInBothServices('AUTO_UPDATE_AVAILABLE', versionDetails());
  if (hasMandatoryUpdate()) {
    // The player starts the download on the screen for mandatory updates.
    trackUpdateInBothServices('AUTO_UPDATE_NOT_AVAILABLE', versionDetails());
    return;
  }
  const isSpaceAvaialable = await isSpaceAvaialableInDevice();
  trackUpdate('MPF_IS_SPACE_AVAILABLE', { isSpaceAvaialable });
  if (isSpaceAvaialable) {
    await autoUpdateInitiate(apk, offerDownloadedPackage, isDownloaded, hash);
  } else {
    showNoSpaceToast();
  }
}

/**
 * Downloads a newer app package in the background, and offers it when it is complete. Only the
 * build from the company's website needs this: the others are updated by a store.
 */
export function AutoUpdate() {
  const config = useSelector(({ splashStore }: PlatformState) => splashStore.appUpdateConfig);
  const { installedApkVersion, latestApkVersion } = config;
  useEffect(() => {
    if (isAppUpdateAvailable(installedApkVersion, latestApkVersion)) {
      // Ignores errors: the next start of the app checks again.
      checkForPackage().catch(() => {});
    }
  }, [installedApkVersion, latestApkVersion]);
  return null;
}
