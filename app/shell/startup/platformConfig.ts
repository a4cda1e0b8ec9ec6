/*
 * Gathers constants, environment values and remote settings into one object and hands it to
 * `KivoraPlatform.initialize`. Most entries are plain values read during the call, so a later
 * change reaches the platform only when `setPlatformConfig` runs again. The functions among them
 * work in the other direction: through them the platform calls back into the app to clean up after
 * a sign-out, to fetch an experiment group or to ask about a running game.
 */
import { lobbyImages } from '@app/assets/images';
import {
  APP_NAME,
  appType,
  appTypeId,
  MIXPANEL_CONSTANTS,
  WEB_PAGE_URL,
} from '@app/config/constants';
import {
  BASE_URL,
  Config,
  FAIR_PLAY_URL,
  FAQ_URL,
  GST_POLICY_URL,
  getBundleVersion,
  HOST_URL,
  IS_FREE_APP,
  isProdEnv,
  PRIVACY_POLICY_URL,
  RESPONSIBLE_GAMING_URL,
  S3_URL,
  SUPPORT_EMAIL,
  TDS_POLICY_URL,
  TERMS_CONDITIONS_URL,
  USE_TEST_UPDATE_CONFIG,
} from '@app/config/environment';
import { getDynamicLinkConfig } from '@app/config/links';
import { ROUTE_NAMES } from '@app/config/routes';
import { isRoute } from '@app/navigation/actions';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { rootStore } from '@app/store/rootStore';
import { hasResult } from '@app/store/table/gameTableReducer';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { APP_TYPE } from '@platform/core/constants';
import { KivoraPlatform } from '@platform/core/registry';
import { refreshApp } from './experiments';
import { onLogoutCleaning } from './logout';

/**
 * Expo puts the value in place of this expression when it bundles the app, so the variable's name
 * must be written out in full here.
 */
const GOOGLE_CLIENT_ID = process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID;

/**
 * Registers the app with the platform. Runs again when the server's settings have loaded, or failed
 * to load.
 */
export function setPlatformConfig(): void {
  KivoraPlatform.initialize({
    appType: APP_TYPE.CASUAL,
    bundleVersion: getBundleVersion(),
    appMinimalIcon: lobbyImages.appMinimalIcon,
    appName: APP_NAME,
    mixpanelToken: MIXPANEL_CONSTANTS[Config.ENV],
    googleServicesClientId: GOOGLE_CLIENT_ID,
    supportEmail: SUPPORT_EMAIL,
    freeAppConfig: IS_FREE_APP ? ConfigUtils.getRaraAppConfig().freeAppConfig : null,
    appTypeMapping: {
      [getDeviceInfo().bundleId]: { appType: appType(), appTypeId: appTypeId() },
    },
    dynamicLinkConfig: getDynamicLinkConfig(),
    useTestAppUpdateConfig: USE_TEST_UPDATE_CONFIG,
    urls: {
      BASE_URL,
      HOST_URL,
      S3_URL,
      TERMS_CONDITIONS_URL,
      TDS_POLICY_URL,
      IS_PROD_ENV: isProdEnv,
      PRIVACY_POLICY_URL,
      FAIR_PLAY_POLICY_URL: FAIR_PLAY_URL,
      RESPONSIBLE_GAMING_URL,
      FAQ_URL,
      IS_PLAYSTORE_APP: IS_FREE_APP,
      GST_URL: GST_POLICY_URL,
      CHAT_SUPPORT_URL: WEB_PAGE_URL.CHAT_SUPPORT_URL,
    },
    loginConfig: {
      logo: lobbyImages.gameLogo,
      showTncCheckbox: false,
      logoWidth: 130,
      topLogoWidth: 80,
      logoAspectRatio: 0.95,
    },
    onLogout: onLogoutCleaning,
    refreshAppForType: refreshApp,
    homeRoute: ROUTE_NAMES.Home,
    // A function, so that the route and the store are read at the moment of the question. It
    // returns true only while the game table is the route and the game has no result yet.
    hasGameToLose: () => isRoute(ROUTE_NAMES.GameTable) && !hasResult(rootStore.getState()),
  });
}
