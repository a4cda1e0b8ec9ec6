import { NET_INFO_LOGGER, NetInfoLogger } from '@platform/login/NetInfoLogger';
import { useEffect } from 'react';

/** Measures the connection during the sign-in, whose analytics events contain the results. */
export function useConnectivityLog(isUserLoggedIn: boolean): void {
  useEffect(() => {
    if (!isUserLoggedIn) {
      NetInfoLogger.start(NET_INFO_LOGGER.authentication);
    }
    return () => NetInfoLogger.stopAll();
  }, [isUserLoggedIn]);
}
