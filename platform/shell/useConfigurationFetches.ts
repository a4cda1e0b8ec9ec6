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
 * Loads the configuration when the app starts and after a sign-in. When the connection is back,
 * loads the files that failed.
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
