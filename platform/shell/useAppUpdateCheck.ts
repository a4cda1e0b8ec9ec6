import { find } from '@platform/core/area';
import { AppUpdateRoutes } from '@platform/core/routes';
import type { PlatformState } from '@platform/core/slices';
import { FetchState } from '@platform/core/slices/splashState';
import { getPlatformState } from '@platform/core/store';
import { checkForMandatoryUpdate } from '@platform/update/updateRules';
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
    const { showServerUpdate } = getPlatformState().splashStore.serverAppUpdate;
    // Without a screen that installs the update, the demand would lead nowhere.
    const canUpdate = find('screens', AppUpdateRoutes.APP_UPDATE) !== undefined;
    if (canUpdate && !showServerUpdate && checkForMandatoryUpdate()) {
      demand.current?.();
    }
  }, [state]);
}
