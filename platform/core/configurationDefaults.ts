import { backendOrigin } from '@device/network/backendOrigin';
import type { LocationPermission, UpdateConfig, UpdateConfigType } from './configurationRecords';

/** Timeout for requests to the backend, in milliseconds. */
export const API_CALL_TIMEOUT = 65_000;
export const BANK_SCREEN_TIMEOUT = 45_000;
export const LOCATION_PERMISSION: LocationPermission = {
  enabled: true,
  timeToLiveInMillis: 864_000_000,
};
export const DEFAULT_AUTO_SCROLL_BANNERS = { isEnabled: true, autoScrollTimer: 3.5 };

const HIGHLIGHTS = ['Latest Features', 'Performance', 'Bug fixes'];

const STORE_BUILD_CONFIG: UpdateConfig = {
  flexibleUpdateMinVersion: '0',
  immediateUpdateMinVersion: '0',
  showFeatureFlexiblePopUp: true,
  showUpdateInScreens: ['home'],
  flexibleUpdateHighlights: HIGHLIGHTS,
  immediateUpdateHighlights: HIGHLIGHTS,
};

/**
 * Used until the update file has been loaded, and if that fails. The only update that these values
 * can require is that of a website build which is at least 12 weeks old.
 */
export const DEFAULT_APP_CONFIG: Readonly<Record<UpdateConfigType, UpdateConfig>> = {
  webSiteAppData: {
    latestApkVersion: '1.0',
    mandatoryUpdateVersion: '0',
    apkDownloadUrl: '',
    newReleaseFeatures: ['Latest features', 'Improvements', 'Bug Fixes'],
    appUpdateTimeLimit: 12,
    minSpaceRequiredToInstallApk: 800,
    showFeaturePopup: true,
    showUpdateInScreens: ['home'],
    ignoreMandatoryUpdatesInScreens: ['GameDetails'],
    newReleaseFeaturesSoftUpdate: HIGHLIGHTS,
    flexibleUpdateHighlights: HIGHLIGHTS,
  },
  playstoreData: STORE_BUILD_CONFIG,
  iosAppData: {
    currentVersion: '0',
    immediateUpdateMinVersion: '0',
    showFeatureFlexiblePopUp: true,
    showUpdateInScreens: ['home'],
    flexibleUpdateHighlights: HIGHLIGHTS,
    immediateUpdateHighlights: HIGHLIGHTS,
  },
  freeAppData: STORE_BUILD_CONFIG,
};

/** URL of the server with the app packages. It ends in a slash. */
export const DOWNLOAD_HOST = process.env.EXPO_PUBLIC_DOWNLOAD_HOST ?? `${backendOrigin}/`;

/**
 * App packages for phones that don't install from a store, and the files with their MD5 checksums.
 */
export const DefaultAppDownloadURLs = {
  _32Bit: {
    apk: `${DOWNLOAD_HOST}app-download/kivora-armeabi-v7a.apk`,
    hash: `${DOWNLOAD_HOST}app-download/checksum/md5_32bit.txt`,
  },
  _64Bit: {
    apk: `${DOWNLOAD_HOST}app-download/kivora-arm64-v8a.apk`,
    hash: `${DOWNLOAD_HOST}app-download/checksum/md5_64bit.txt`,
  },
} as const;
