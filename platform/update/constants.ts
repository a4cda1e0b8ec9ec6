import { files } from '@device/files/files';
import { DOWNLOAD_HOST } from '@platform/core/configurationDefaults';
import type { PackageUrlsByAbi } from '@platform/core/configurationRecords';
import { APP_TYPE, type AppType } from '@platform/core/constants';

export const AppUpdateType = { FLEXIBLE: 0, IMMEDIATE: 1 } as const;

/** Results of the store's update dialog. */
export const RESULT_CODE = {
  RESULT_OK: -1,
  RESULT_CANCELED: 0,
  RESULT_IN_APP_UPDATE_FAILED: 1,
  RESULT_UPDATE_UNAVAILABLE: 2,
} as const;

/** Status codes of an update through the store. */
export const INSTALL_STATUS = {
  DOWNLOADED: 11,
  DOWNLOADING: 2,
  FAILED: 5,
  CANCELED: 6,
  UNKNOWN: 0,
  PENDING: 1,
  INSTALLED: 4,
} as const;

/** Labels of the button for an update through the store. */
export const INSTALL_STATES = {
  UPDATE: 'Update',
  UPDATING: 'Updating',
  INSTALL: 'Install',
  GO_TO_PLAYSTORE: 'Open playstore',
  PENDING: 'Pending',
  UPDATE_NOW: 'Update Now',
} as const;
export type InstallLabel = (typeof INSTALL_STATES)[keyof typeof INSTALL_STATES];

/** Reasons why the store could not install an update. */
const INSTALL_ERROR_CODE = {
  ERROR_API_NOT_AVAILABLE: -3,
  ERROR_APP_NOT_OWNED: -10,
  ERROR_INSTALL_NOT_ALLOWED: -6,
  ERROR_INSTALL_UNAVAILABLE: -5,
  ERROR_INTERNAL_ERROR: -100,
  ERROR_INVALID_REQUEST: -4,
  ERROR_PLAY_STORE_NOT_FOUND: -9,
  ERROR_UNKNOWN: -2,
} as const;

export function getError(code: number): string | undefined {
  return Object.entries(INSTALL_ERROR_CODE).find(([, value]) => value === code)?.[0];
}

/** Android's names for processor types. Phones with any other type get the 32-bit package. */
export const DEVICE_DATA = { _32Bit: 'armeabi-v7a', _64Bit: 'arm64-v8a' } as const;

export const AUTO_DOWNLOAD_TEXT =
  'Click on Update to get all latest features and offers, updating does not require internet';

export const UpdateStatus = {
  FAILED: 'FAILED',
  DOWNLOADING: 'DOWNLOADING',
  DOWNLOADED: 'DOWNLOADED',
} as const;

/** Files in which the phone stores the downloaded app package and its published MD5 digest. */
const APP_DOWNLOAD_FILE_PATHS = {
  FILE_NAME: 'kivora-casual-latest.apk',
  APK_DOWNLOAD_PATH: `${files.documents}/kivora-casual-latest.apk`,
  APK_HASH_PATH: `${files.documents}/casualNewmd5.txt`,
  apkDownloadUrl: '',
} as const;

export const getApkDownloadPath = () => APP_DOWNLOAD_FILE_PATHS.APK_DOWNLOAD_PATH;
export const getApkFileName = () => APP_DOWNLOAD_FILE_PATHS.FILE_NAME;
export const getApkHash = () => APP_DOWNLOAD_FILE_PATHS.APK_HASH_PATH;

const website = {
  apk: `${DOWNLOAD_HOST}app-download/rara-tarvine/rara-tarvine.apk`,
  hash: `${DOWNLOAD_HOST}app-download/rara-tarvine/md5.txt`,
};

export function getDefaultAppDownloadURLs(): PackageUrlsByAbi {
  return { _32Bit: website, _64Bit: website };
}

/** Screens on which an update may be offered if the update file doesn't name any. */
export const DEFAULT_NON_MANDATORY_UPDATE_ROUTES: Partial<Record<AppType, readonly string[]>> = {
  [APP_TYPE.RUMMY]: ['RummyGameLobby'],
  [APP_TYPE.CASUAL]: ['Lobby', 'GameLobby'],
};

export const IOS_APPSTORE_LINK: Partial<Record<AppType, string>> = {
  [APP_TYPE.RUMMY]: process.env.EXPO_PUBLIC_RUMMY_SITE,
  [APP_TYPE.CASUAL]: process.env.EXPO_PUBLIC_APPSTORE_LINK,
};
