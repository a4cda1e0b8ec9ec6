import { fetchHamburgerProfileDataAction } from '@platform/core/actions/profile';
import {
  getAddCashBannerConfigJSON,
  getAppConfig,
  getAppUpdateData,
  getBannerConfigJSON,
} from '@platform/core/actions/splash';
import { KivoraPlatform } from '@platform/core/registry';
import { dispatchAction } from '@platform/core/store';
import { useEffect } from 'react';

/**
 * Loads the update file and the app's configuration file when the app starts, and the player's
 * banners and the profile for the menu after a sign-in. Failed requests are repeated, as `serverData.ts`
 * explains. The menu requests the profile again when it opens.
 */
export function useConfigurationFetches(isUserLoggedIn: boolean) {
  useEffect(() => {
    dispatchAction(getAppUpdateData());
    if (KivoraPlatform.getUrls().APP_CONFIG_URL) {
      dispatchAction(getAppConfig());
    }
  }, []);

  useEffect(() => {
    if (isUserLoggedIn) {
      dispatchAction(getAddCashBannerConfigJSON());
      dispatchAction(fetchHamburgerProfileDataAction());
      dispatchAction(getBannerConfigJSON());
    }
  }, [isUserLoggedIn]);
}
