import { getApkDownloadPath, getApkFileName } from './constants';
import { initiateAppInstall } from './package/install';
import { isAppAlreadyDownloadedV2 } from './package/verification';

/** The paid app's package as the free build's upgrade screen leaves it on the phone. */
export const paidAppPackage = {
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
