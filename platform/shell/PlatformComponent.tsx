import { type LazyComponent, useLazyComponent } from '@platform/core/lazyComponents';
import type { PlatformState } from '@platform/core/slices';
import { PlatformDialogHost } from '@platform/ui/PlatformDialogHost';
import { useHasRendered } from '@platform/ui/useHasRendered';
import { shallowEqual, useSelector } from 'react-redux';
import './areas';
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

/**
 * What the platform does for the app as a whole, and what it shows on any screen: its dialogs, new
 * policies, updates. Mounted once, for good, above the screens.
 */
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
  return (
    <>
      <PlatformDialogHost />
      {isUserLoggedIn && <Overlays />}
    </>
  );
}

const policies: LazyComponent = () =>
  import('@platform/promotions/policies/PolicyUpdatePopupContainer');
const updates: LazyComponent = () => import('@platform/update/AppUpdateManager');

function Overlays() {
  // Fetching this code would hold up the first screen.
  const isScreenDrawn = useHasRendered();
  const Policies = useLazyComponent(isScreenDrawn ? policies : undefined);
  const Updates = useLazyComponent(isScreenDrawn ? updates : undefined);
  return (
    <>
      {Policies && <Policies />}
      {Updates && <Updates />}
    </>
  );
}
