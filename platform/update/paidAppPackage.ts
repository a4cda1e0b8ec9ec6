import type { PackageUrlsByAbi } from '@platform/core/configurationRecords';
import { getApkDownloadPath, getApkFileName, getDefaultAppDownloadURLs } from './constants';
import { downloadHash } from './package/download';
import { initiateAppInstall } from './package/install';
import { isAppAlreadyDownloadedV2, packageUrlsFor } from './package/verification';

/** The paid app's package as the free build's upgrade screen leaves it on the phone. */
export const paidAppPackage = {
  /** Ready, and no other one has been published since. */
  async isUpToDate(addresses: PackageUrlsByAbi = getDefaultAppDownloadURLs()): Promise<boolean> {
    await downloadHash((await packageUrlsFor(addresses)).hash);
    return isAppAlreadyDownloadedV2();
  },

  /** Whole and genuine. */
  isReady: (): Promise<boolean> => isAppAlreadyDownloadedV2(),

  /** Hands it to the phone's installer. */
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
