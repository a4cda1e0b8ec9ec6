import { useEffect } from 'react';
import { NET_INFO_LOGGER, NetInfoLogger } from '../login/NetInfoLogger';

/** Measures the connection while somebody signs in; the sign-in's reports quote it. */
export function useConnectivityLog(isUserLoggedIn: boolean): void {
  useEffect(() => {
    if (!isUserLoggedIn) {
      NetInfoLogger.start(NET_INFO_LOGGER.authentication);
    }
    return () => NetInfoLogger.stopAll();
  }, [isUserLoggedIn]);
}
