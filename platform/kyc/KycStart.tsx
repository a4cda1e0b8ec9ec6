import { currentRoute } from '@platform/core/navigation';
import { PlatformRoutes } from '@platform/core/routes';
import type { PlatformState } from '@platform/core/slices';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { isOstraFlowEnabled } from './experiment';
import { initOstrSDK } from './kycCheck';
import { kycSettings } from './settings';

/**
 * Older screens for players who don't use the KYC SDK. The SDK is not started while one is open.
 */
const ROUTES_WITHOUT_SDK: (string | undefined)[] = [
  PlatformRoutes.KYC_UPDATE,
  PlatformRoutes.ADDRESS_VERIFICATION,
];

/**
 * Starts the KYC SDK in advance if the player belongs to the group that uses it. Renders nothing.
 */
export default function KycStart() {
  const sessionId = useSelector(({ authStore }: PlatformState) => authStore.sessionId);
  const experiment = useSelector(({ profileStore }: PlatformState) => profileStore.kycExpData);
  useEffect(() => {
    const isEnabled = kycSettings().initOstraKycOnStart && isOstraFlowEnabled();
    if (sessionId && experiment && isEnabled && !ROUTES_WITHOUT_SDK.includes(currentRoute())) {
      initOstrSDK();
    }
  }, [sessionId, experiment]);
  return null;
}
