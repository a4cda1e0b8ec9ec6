import { backendOrigin } from '@device/network/backendOrigin';
import type { LocationPermission, UpdateConfig, UpdateConfigType } from './configurationRecords';

/** Milliseconds after which a call to the backend is given up. */
export const API_CALL_TIMEOUT = 65_000;
export const BANK_SCREEN_TIMEOUT = 45_000;
export const LOCATION_PERMISSION: LocationPermission = {
  enabled: true,
  timeToLiveInMillis: 864_000_000,
};
export const DEFAULT_AUTO_SCROLL_BANNERS = { isEnabled: true, autoScrollTimer: 3.5 };

const HIGHLIGHTS = ['Latest Features', 'Performance', 'Bug fixes'];

const STORE_BUILD: UpdateConfig = {
  flexibleUpdateMinVersion: '0',
  immediateUpdateMinVersion: '0',
  showFeatureFlexiblePopUp: true,
  showUpdateInScreens: ['home'],
  flexibleUpdateHighlights: HIGHLIGHTS,
  immediateUpdateHighlights: HIGHLIGHTS,
};

/** In force until the update file has arrived; nothing in it asks for an update. */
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
  playstoreData: STORE_BUILD,
  iosAppData: {
    currentVersion: '0',
    immediateUpdateMinVersion: '0',
    showFeatureFlexiblePopUp: true,
    showUpdateInScreens: ['home'],
    flexibleUpdateHighlights: HIGHLIGHTS,
    immediateUpdateHighlights: HIGHLIGHTS,
  },
  freeAppData: STORE_BUILD,
};

/** Where the app's packages lie; it ends in a slash. */
export const DOWNLOAD_HOST = process.env.EXPO_PUBLIC_DOWNLOAD_HOST ?? `${backendOrigin}/`;

/** The packages for phones that don't install from a store, and their MD5 sums. */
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
