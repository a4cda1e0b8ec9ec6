import { fetchHamburgerProfileDataAction } from '@platform/core/actions/profile';
import {
  getAddCashBannerConfigJSON,
  getAppConfig,
  getAppUpdateData,
  getBannerConfigJSON,
} from '@platform/core/actions/splash';
import { KivoraPlatform } from '@platform/core/registry';
import { InternetStatus } from '@platform/core/sentinels';
import { FetchState } from '@platform/core/slices/splashState';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { useEffect } from 'react';

function hasAppConfigFile(): boolean {
  return Boolean(KivoraPlatform.getUrls().APP_CONFIG_URL);
}

/**
 * Loads the update file and the app's configuration file when the app starts, and again when the
 * connection is back if that failed. After a sign-in, loads the player's banners and the profile
 * for the menu.
 */
export function useConfigurationFetches(isUserLoggedIn: boolean, isConnected: InternetStatus) {
  useEffect(() => {
    dispatchAction(getAppUpdateData());
    if (hasAppConfigFile()) {
      dispatchAction(getAppConfig());
    }
  }, []);

  useEffect(() => {
    if (isConnected !== InternetStatus.RESTORED) {
      return;
    }
    const { fetchAppUpdateConfigState, fetchAppConfigState } = getPlatformState().splashStore;
    if (fetchAppUpdateConfigState === FetchState.FAILED) {
      dispatchAction(getAppUpdateData());
    }
    if (fetchAppConfigState === FetchState.FAILED && hasAppConfigFile()) {
      dispatchAction(getAppConfig());
    }
  }, [isConnected]);

  useEffect(() => {
    if (isUserLoggedIn) {
      dispatchAction(getAddCashBannerConfigJSON());
      dispatchAction(fetchHamburgerProfileDataAction());
      dispatchAction(getBannerConfigJSON());
    }
  }, [isUserLoggedIn]);
}
