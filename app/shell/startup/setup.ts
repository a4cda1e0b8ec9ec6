import { setEventContext } from '@app/config/analytics';
import { appType, MIXPANEL_CONSTANTS } from '@app/config/constants';
import {
  BASE_URL,
  Config,
  getBundleVersion,
  getReleaseName,
  S3_URL,
  SENTRY_DSN,
  SENTRY_ENV,
} from '@app/config/environment';
import { syncDeviceStats } from '@app/gametable/deviceStats';
import { getAppConfig } from '@app/server/api';
import { asyncStorageStore } from '@app/store/asyncStorageStore';
import { phone, setCodePushVersion } from '@app/store/phone';
import { storedMemory } from '@app/store/playerMemory';
import { initAppRemoteConfig } from '@app/store/remoteConfig';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { loadScreenFonts } from '@app/ui/fonts';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { isIos } from '@device/phone/platform';
import { clearFastImageCache } from '@device/pictures/pictureCache';
import { runInNextTask } from '@device/tools/nextTask';
import { keepCurrent } from '@platform/core/serverData';
import { AppsflyerProvider } from '@platform/services/analytics/AppsflyerProvider';
import { SentryProvider } from '@platform/services/analytics/SentryProvider';
import { initializeMixpanel } from '@platform/services/analytics/tracking';
import { loadFirstScreen } from '../navigation/preload';
import { setGameBoardConfig } from './boardGeometry';
import { getEventContext } from './eventContext';
import { setPlatformConfig } from './platformConfig';

const STORE_ID = process.env.EXPO_PUBLIC_STORE_ID ?? '';
const ATTRIBUTION_KEY = process.env.EXPO_PUBLIC_ATTRIBUTION_KEY ?? '';
const STATS_DELAY_MS = 5000;

/**
 * Runs once, while the app's code loads. Doesn't wait for anything. If a request fails, the start
 * continues with the defaults.
 */
export function setupConfig(): void {
  // Load fonts and code first, because nothing can be shown without them.
  void loadScreenFonts();
  void loadFirstScreen();
  setEventContext(getEventContext);
  void AppsflyerProvider.init(STORE_ID, ATTRIBUTION_KEY);
  initializeMixpanel(MIXPANEL_CONSTANTS[Config.ENV], appType());
  SentryProvider.init(
    SENTRY_DSN,
    SENTRY_ENV,
    [BASE_URL, S3_URL],
    getReleaseName(),
    getBundleVersion(),
  );
  setPlatformConfig();
  readStoredSettings();
  runInNextTask(clearFastImageCache);
  setTimeout(syncDeviceStats, STATS_DELAY_MS);
  setDeviceInfo();
  if (!isIos()) {
    gameTableVariables.TopSafeAreaInset = 0;
    setGameBoardConfig();
  }
}

function readStoredSettings(): void {
  void storedMemory.getLobbyExperiment();
  void gameTableVariables.AutoRollGetFromAsync();
  void gameTableVariables.SoundEnabledGetFromAsync();
  void gameTableVariables.VibrateEnabledGetFromAsync();
  void storedMemory.initDontAskAgainSelected();
  void gameTableVariables.TipsShownCountGetFromAsync();
  asyncStorageStore.loadDataFromAsync();
}

function setDeviceInfo(): void {
  const device = getDeviceInfo();
  phone.DeviceInfo = {
    deviceType: device.os,
    deviceID: device.deviceId,
    deviceModel: device.manufacturer,
    deviceVersion: device.osVersion,
    appVersion: device.appVersion,
    // False in the free build, too. To recognise that build, use the function `isFreeApp`.
    isFreeApp: false,
    deviceName: device.deviceName,
    applicationName: device.appName,
    deviceSdk: device.apiLevel,
    bundleId: device.bundleId,
  };
}

/** Runs each time the root component is mounted. */
export function initOnAppLaunch(): void {
  void initAppRemoteConfig(setPlatformConfig);
  void settingsFile.reload();
  void setCodePushVersion();
}

/** The settings file with the app's timings. Until it is loaded, the built-in values are used. */
const settingsFile = keepCurrent({
  request: getAppConfig,
  save(result) {
    if (!result.isError) {
      phone.AppConfig = result.data;
    }
    return !result.isError;
  },
  changesAfter: [],
  isForEverybody: true,
});
