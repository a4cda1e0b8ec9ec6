import { closeDialog } from '@platform/core/actions/dialog';
import { KivoraPlatform } from '@platform/core/registry';
import type { PlatformState } from '@platform/core/slices';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from 'react-redux';
import { DEFAULT_NON_MANDATORY_UPDATE_ROUTES } from './constants';

function getDefaultNonMandatoryUpdateRoutes(): readonly string[] {
  return DEFAULT_NON_MANDATORY_UPDATE_ROUTES[KivoraPlatform.getAppType()] ?? [];
}

/** Returns the screens on which an update may be offered. */
export function allowedRoutes(): readonly string[] {
  const { showUpdateInScreens } = getPlatformState().splashStore.appUpdateConfig;
  return showUpdateInScreens?.length ? showUpdateInScreens : getDefaultNonMandatoryUpdateRoutes();
}

/**
 * Closes an update offer when the player opens a screen on which updates may not be offered. The
 * screen on which the offer appears is never checked, so the player always sees the offer.
 */
export function useCloseOnOtherScreens(
  onClose: () => void = () => dispatchAction(closeDialog()),
): void {
  const close = useEffectEvent(onClose);
  const isFirst = useRef(true);
  const route = useSelector(({ splashStore }: PlatformState) => splashStore.currentRoute);
  useEffect(() => {
    if (!isFirst.current && route && !allowedRoutes().includes(route)) {
      close();
    }
    isFirst.current = false;
  }, [route]);
}
