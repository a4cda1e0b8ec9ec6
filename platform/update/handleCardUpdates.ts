import { createOnScreenCheck } from '@device/screen/navigation';
import { navigate } from '@platform/core/navigation';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { AppUpdateRoutes } from '@platform/core/routes';
import { getApkDownloadPath } from './constants';
import { trackUpdateEngagement } from './events';
import { isAppAlreadyDownloadedV2 } from './package/verification';

/**
 * Opens the update screen for a game that needs a newer version of the app. If the package is
 * already on the phone, the screen offers to install it.
 */
export async function handleCardUpdates(gameName: string, onDismiss?: () => void): Promise<void> {
  const isOnScreen = createOnScreenCheck();
  const details = {
    is_hash_valid: await isAppAlreadyDownloadedV2(),
    is_app_downloaded: await AsyncStorageProvider.getAPKDownloadStatus(),
    is_apk_installed: await AsyncStorageProvider.getAPKInstallStatus(),
    is_download_inprogress: await AsyncStorageProvider.getAPKProgress(),
  };
  trackUpdateEngagement('CARD_UPDATE_AVAILABE', details);
  if (!isOnScreen()) {
    return;
  }
  const canInstall =
    details.is_app_downloaded &&
    details.is_hash_valid &&
    !details.is_apk_installed &&
    !details.is_download_inprogress;
  navigate(AppUpdateRoutes.APP_UPDATE, {
    ...(canInstall && { isAutoDownload: true, apkPath: getApkDownloadPath() }),
    fromGamesCard: true,
    gameName,
    onDismiss,
  });
}
