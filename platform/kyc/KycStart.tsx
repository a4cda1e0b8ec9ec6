import { currentRoute } from '@platform/core/navigation';
import { PlatformRoutes } from '@platform/core/routes';
import type { PlatformState } from '@platform/core/slices';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { isOstraFlowEnabled } from './experiment';
import { initOstrSDK } from './kycCheck';
import { kycSettings } from './settings';

/** There the player uses the pages that the kit replaces. */
const WITHOUT_KIT: (string | undefined)[] = [
  PlatformRoutes.KYC_UPDATE,
  PlatformRoutes.ADDRESS_VERIFICATION,
];

/** Starts the identity kit once it is known that the player may need it; draws nothing. */
export default function KycStart() {
  const sessionId = useSelector(({ authStore }: PlatformState) => authStore.sessionId);
  const experiment = useSelector(({ profileStore }: PlatformState) => profileStore.kycExpData);
  useEffect(() => {
    const isWanted = kycSettings().initOstraKycOnStart && isOstraFlowEnabled();
    if (sessionId && experiment && isWanted && !WITHOUT_KIT.includes(currentRoute())) {
      initOstrSDK();
    }
  }, [sessionId, experiment]);
  return null;
}
