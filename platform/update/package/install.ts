import { canOpenLink, openLink } from '@device/links/links';
import { installApk } from '@device/updates/packageInstaller';
import { getPlatformState } from '@platform/core/store';
import {
  reportUpgrade,
  trackUpdate,
  trackUpdateEngagement,
  trackUpdateInBothServices,
} from '../events';
import { checkSpaceWithToast } from './space';
import { validateHash } from './verification';

interface InstallParams {
  isAutoDownload: boolean;
  apkPath: string;
}

interface InstallData {
  params: InstallParams;
  /** Answers the package to install. */
  init: (params: InstallParams) => string | Promise<string>;
  fileName: string;
  /** Its message is the installer's code, or `NOT_GENUINE`. */
  onError: (error: Error) => void;
}

/** The package was not what was published; it is gone. */
export const NOT_GENUINE = 'NOT_GENUINE';

let isInstalling = false;

/**
 * The one way to the phone's installer. Nothing passes it that wasn't checked at this moment, which
 * takes a while: the player may press again meanwhile, and still sees the installer once.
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
    reportUpgrade('UPGRADE_INSTALL_CLICKED');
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

/** Opens an address outside the app, if there is something that takes it. */
export async function openOutside(address?: string, onOpen?: () => void): Promise<void> {
  if (address && (await canOpenLink(address).catch(() => false))) {
    onOpen?.();
    await openLink(address).catch(() => {});
  }
}

/** The page of the website from which the app can be had. */
export function downloadAppFromBrowser(onOpen?: () => void, url?: string): void {
  const { apkFallbackDownloadUrl } = getPlatformState().splashStore.appUpdateConfig;
  void openOutside(url ?? apkFallbackDownloadUrl, onOpen);
}
