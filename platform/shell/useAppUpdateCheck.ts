import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { AppUpdateRoutes } from '../core/routes';
import { screens } from '../core/screens';
import type { PlatformState } from '../core/slices';
import { FetchState } from '../core/slices/splashState';
import { getPlatformState } from '../core/store';
import { checkForMandatoryUpdate } from '../update/updateRules';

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
    const canUpdate = screens.get(AppUpdateRoutes.APP_UPDATE) !== undefined;
    if (canUpdate && !showServerUpdate && checkForMandatoryUpdate()) {
      demand.current?.();
    }
  }, [state]);
}
