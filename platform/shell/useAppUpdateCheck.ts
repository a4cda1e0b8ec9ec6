import { runAfterGame } from '@platform/core/runningGame';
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

/**
 * Calls `onHasMandatoryUpdate` if the installed version is too old, but not during a game. If no
 * update is available, the website build deletes app packages that were downloaded earlier.
 */
export function useAppUpdateCheck(onHasMandatoryUpdate?: () => void): void {
  const latestCallback = useRef(onHasMandatoryUpdate);
  latestCallback.current = onHasMandatoryUpdate;
  const fetchState = useSelector(
    ({ splashStore }: PlatformState) => splashStore.fetchAppUpdateConfigState,
  );
  useEffect(() => {
    if (fetchState !== FetchState.LOADED) {
      return;
    }
    const { serverAppUpdate, appUpdateConfig } = getPlatformState().splashStore;
    const { installedApkVersion, latestApkVersion } = appUpdateConfig;
    if (!serverAppUpdate.showServerUpdate && checkForMandatoryUpdate()) {
      runAfterGame(() => latestCallback.current?.());
    } else if (isWebsiteBuild() && !hasAnyUpdateAvailable(installedApkVersion, latestApkVersion)) {
      void import('@platform/update/package/verification').then((packages) =>
        packages.deleteExistingFiles(),
      );
    }
  }, [fetchState]);
}
