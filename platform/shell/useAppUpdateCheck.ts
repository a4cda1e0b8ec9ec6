import { afterGame } from '@platform/core/runningGame';
import type { PlatformState } from '@platform/core/slices';
import { FetchState } from '@platform/core/slices/splashState';
import { getPlatformState } from '@platform/core/store';
import {
  checkForMandatoryUpdate,
  hasAnyUpdateAvailable,
  isWebsiteBuild,
} from '@platform/update/updateRules';
import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';

/** Tells the app to show nothing but the update, when the installed version is too old. */
export function useAppUpdateCheck(onHasMandatoryUpdate?: () => void): void {
  const demand = useRef(onHasMandatoryUpdate);
  demand.current = onHasMandatoryUpdate;
  const state = useSelector(
    ({ splashStore }: PlatformState) => splashStore.fetchAppUpdateConfigState,
  );
  useEffect(() => {
    if (state !== FetchState.LOADED) {
      return;
    }
    const { serverAppUpdate, appUpdateConfig } = getPlatformState().splashStore;
    const { installedApkVersion, latestApkVersion } = appUpdateConfig;
    if (!serverAppUpdate.showServerUpdate && checkForMandatoryUpdate()) {
      afterGame(() => demand.current?.());
    } else if (isWebsiteBuild() && !hasAnyUpdateAvailable(installedApkVersion, latestApkVersion)) {
      void import('@platform/update/package/verification').then((packages) =>
        packages.deleteExistingFiles(),
      );
    }
  }, [state]);
}
