import { canInstallPackages } from '@device/updates/packageInstaller';
import type { PackageUrlsByAbi } from '@platform/core/configurationRecords';
import { getApkDownloadPath, getApkFileName, getDefaultAppDownloadURLs } from './constants';
import { downloadHash } from './package/download';
import { initiateAppInstall } from './package/install';
import { isAppAlreadyDownloadedV2, packageUrlsFor } from './package/verification';

/** App package of the paid app, which the upgrade screen of the free app has downloaded. */
export const paidAppPackage = {
  /**
   * Returns whether a verified package can be installed and is still the newest one, as far as the
   * phone knows.
   */
  async isUpToDate(urls: PackageUrlsByAbi = getDefaultAppDownloadURLs()): Promise<boolean> {
    if (!canInstallPackages) {
      return false;
    }
    await downloadHash((await packageUrlsFor(urls)).hash);
    return isAppAlreadyDownloadedV2();
  },

  /** Returns whether a verified package is on the phone. Doesn't check for a newer one. */
  isReady: (): Promise<boolean> => isAppAlreadyDownloadedV2(),

  install: (): Promise<void> =>
    initiateAppInstall(
      {
        params: { isAutoDownload: true, apkPath: getApkDownloadPath() },
        init: ({ apkPath }) => apkPath,
        fileName: getApkFileName(),
        onError: () => {},
      },
      true,
    ),
};
