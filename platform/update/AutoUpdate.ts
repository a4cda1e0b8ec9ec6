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
import {
  isAppAlreadyDownloadedV2,
  packageUrlsFor,
  removeExistingFile,
} from './package/verification';
import { updateConfigOf } from './store/storePage';
import { hasMandatoryUpdate, isAppUpdateAvailable, isMandatoryUpdate } from './updateRules';

function versions() {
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

function isDue(): boolean {
  const { installedApkVersion, latestApkVersion } = updateConfigOf(getPlatformState());
  return isAppUpdateAvailable(installedApkVersion, latestApkVersion);
}

/** A whole and genuine package is on the phone. */
function offer(path: string): void {
  trackUpdateEngagement('DOWNLOAD_SUCCESS_CALLBACK', versions());
  trackUpdate('MPF_AUTO_DOWNLOAD_SUCCESS', versions());
  if (!getPlatformState().splashStore.shownNonMandatoryUpdatePopUp) {
    const { latestApkVersion } = updateConfigOf(getPlatformState());
    handleAutoUpdatePopUp(path, latestApkVersion, allowedRoutes());
  }
}

/** Downloads unless the package is here. A download that was broken off costs one start. */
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

async function lookForPackage(): Promise<void> {
  trackUpdateEngagement('CHECK_FOR_UPDATES', versions());
  trackUpdate('MPF_CHECK_FOR_UPDATES');
  const { apk, hash } = await packageUrlsFor();
  await downloadHash(hash);
  const isHere = await isAppAlreadyDownloadedV2();
  if (!isDue()) {
    await removeExistingFile(getApkDownloadPath());
    await removeExistingFile(getApkHash());
    return;
  }
  if (isHere) {
    trackUpdate('MPF_AUTO_UPDATE_ALREADY_DOWNLOADED', versions());
    await AsyncStorageProvider.setAPKInstallStatus(true);
    await AsyncStorageProvider.setAPKProgress(false);
    await AsyncStorageProvider.setAPKDownloadStatus(false);
    offer(getApkDownloadPath());
    return;
  }
  trackUpdateInBothServices('AUTO_UPDATE_AVAILABLE', versions());
  if (hasMandatoryUpdate()) {
    // The screen for needed updates serves that.
    trackUpdateInBothServices('AUTO_UPDATE_NOT_AVAILABLE', versions());
    return;
  }
  const isSpaceAvaialable = await isSpaceAvaialableInDevice();
  trackUpdate('MPF_IS_SPACE_AVAILABLE', { isSpaceAvaialable });
  if (isSpaceAvaialable) {
    await autoUpdateInitiate(apk, offer, isHere, hash);
  } else {
    showNoSpaceToast();
  }
}

/** Fetches a newer package unseen while the player does something else. */
export function AutoUpdate() {
  const config = useSelector(({ splashStore }: PlatformState) => splashStore.appUpdateConfig);
  const { installedApkVersion, latestApkVersion } = config;
  useEffect(() => {
    if (isAppUpdateAvailable(installedApkVersion, latestApkVersion)) {
      // Whatever goes wrong, the next start looks again.
      lookForPackage().catch(() => {});
    }
  }, [installedApkVersion, latestApkVersion]);
  return null;
}
