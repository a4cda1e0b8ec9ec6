import { canOpenLink, openLink } from '@device/links/links';
import { installApk } from '@device/updates/packageInstaller';
import { getPlatformState } from '@platform/core/store';
import {
  trackUpdate,
  trackUpdateEngagement,
  trackUpdateInBothServices,
  trackUpgradeInBothServices,
} from '../events';
import { checkSpaceWithToast } from './space';
import { validateHash } from './verification';

interface InstallParams {
  isAutoDownload: boolean;
  apkPath: string;
}

interface InstallData {
  params: InstallParams;
  /** Called before the installation. Returns the path of the package. */
  init: (params: InstallParams) => string | Promise<string>;
  fileName: string;
  /** The error's message is a code from `INSTALLER_ERROR` or `NOT_GENUINE`. */
  onError: (error: Error) => void;
}

/** The package could not be verified: its digest differs from the published one, or is missing. */
export const NOT_GENUINE = 'NOT_GENUINE';

let isInstalling = false;

/**
 * Opens the app package in the phone's installer. All installations go through this function,
 * because it verifies the package first. That takes a while, so further calls are ignored until it
 * has ended.
 */
export async function initiateAppInstall(install_data: InstallData, isUpgrade = false) {
  if (isInstalling) {
    return;
  }
  isInstalling = true;
  await install(install_data, isUpgrade).finally(() => {
    isInstalling = false;
  });
}

async function install(install_data: InstallData, isUpgrade: boolean): Promise<void> {
  if (!(await checkSpaceWithToast())) {
    return;
  }
  trackUpdateEngagement('APP_INSTALL_INITIATE', { install_data });
  if (isUpgrade) {
    trackUpgradeInBothServices('UPGRADE_INSTALL_CLICKED');
  } else {
    trackUpdate('MPF_APP_INSTALL_INITIATE', { install_data });
  }
  try {
    const path = await install_data.init(install_data.params);
    if (!(await validateHash())) {
      throw new Error(NOT_GENUINE);
    }
    await installApk(path, install_data.fileName);
  } catch (error) {
    install_data.onError(error as Error);
    trackUpdateInBothServices('APP_INSTALL_FAILED', { install_data, error });
    return;
  }
  trackUpdateInBothServices('APP_INSTALL_SUCCESS');
}

/** Opens a URL outside the app, if an app on the phone can handle it. */
export async function openUrlIfSupported(url?: string, onOpen?: () => void): Promise<void> {
  if (url && (await canOpenLink(url).catch(() => false))) {
    onOpen?.();
    await openLink(url).catch(() => {});
  }
}

/** Opens the web page from which the player can download the app. */
export function downloadAppFromBrowser(onOpen?: () => void, url?: string): void {
  const { apkFallbackDownloadUrl } = getPlatformState().splashStore.appUpdateConfig;
  void openUrlIfSupported(url ?? apkFallbackDownloadUrl, onOpen);
}
