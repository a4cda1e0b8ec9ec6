import { type LazyComponent, useLazyComponent } from '@platform/core/lazyComponents';
import type { PlatformState } from '@platform/core/slices';
import { PlatformDialogHost } from '@platform/ui/PlatformDialogHost';
import { useHasRendered } from '@platform/ui/useHasRendered';
import { useSelector } from 'react-redux';
import './areas';
import { useAppUpdateCheck } from './useAppUpdateCheck';
import { useConfigurationFetches } from './useConfigurationFetches';
import { useConnectivityLog } from './useConnectivityLog';
import { useFirstSteps } from './useFirstSteps';
import { usePlayTime } from './usePlayTime';

interface Props {
  /** Called when the player has answered the dialog about notifications, or if it wasn't needed. */
  notificationPermissionAsked?: () => void;
  onHasMandatoryUpdate?: () => void;
}

/**
 * Runs the platform's background tasks, such as loading the configuration, and shows the platform's
 * dialogs above all screens. The app mounts it once, at its start.
 */
export function PlatformComponent({ notificationPermissionAsked, onHasMandatoryUpdate }: Props) {
  const isUserLoggedIn = useSelector(({ authStore }: PlatformState) => authStore.isUserLoggedIn);
  const isVersionRefused = useSelector(
    ({ splashStore }: PlatformState) => splashStore.serverAppUpdate.showServerUpdate,
  );
  useConfigurationFetches(isUserLoggedIn);
  useFirstSteps(notificationPermissionAsked);
  useAppUpdateCheck(onHasMandatoryUpdate);
  useConnectivityLog(isUserLoggedIn);
  usePlayTime();
  return (
    <>
      <PlatformDialogHost />
      {isUserLoggedIn && <Overlay part={policies} />}
      {/* With a refused version, the player can't sign in before the update. */}
      {(isUserLoggedIn || isVersionRefused) && <Overlay part={updates} />}
    </>
  );
}

const policies: LazyComponent = () =>
  import('@platform/promotions/policies/PolicyUpdatePopupContainer');
const updates: LazyComponent = () => import('@platform/update/AppUpdateManager');

function Overlay({ part }: { part: LazyComponent }) {
  // Loading this code earlier would delay the first screen.
  const hasRendered = useHasRendered();
  const Loaded = useLazyComponent(hasRendered ? part : undefined);
  return Loaded ? <Loaded /> : null;
}
