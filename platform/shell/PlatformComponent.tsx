import type { PlatformState } from '@platform/core/slices';
import { shallowEqual, useSelector } from 'react-redux';
import { useAppUpdateCheck } from './useAppUpdateCheck';
import { useConfigurationFetches } from './useConfigurationFetches';
import { useConnectivityLog } from './useConnectivityLog';
import { useFirstSteps } from './useFirstSteps';
import { usePlayTime } from './usePlayTime';

interface Props {
  /** The question for notifications is answered, or was not needed. */
  notificationPermissionAsked?: () => void;
  onHasMandatoryUpdate?: () => void;
}

/** What the platform does for the app as a whole; draws nothing. Mounted once, for good. */
export function PlatformComponent({ notificationPermissionAsked, onHasMandatoryUpdate }: Props) {
  const { isUserLoggedIn, isConnected } = useSelector(
    ({ authStore }: PlatformState) => ({
      isUserLoggedIn: authStore.isUserLoggedIn,
      isConnected: authStore.isConnected,
    }),
    shallowEqual,
  );
  useConfigurationFetches(isUserLoggedIn, isConnected);
  useFirstSteps(notificationPermissionAsked);
  useAppUpdateCheck(onHasMandatoryUpdate);
  useConnectivityLog(isUserLoggedIn);
  usePlayTime();
  return null;
}
