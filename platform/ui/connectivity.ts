import { onReachability } from '@device/network/reachability';
import { setUserInternetConnectivityStatus } from '@platform/core/actions/auth';
import { InternetStatus } from '@platform/core/sentinels';
import { dataChanged } from '@platform/core/serverData';
import { dispatchAction } from '@platform/core/store';
import { useEffect, useState } from 'react';

/**
 * How long the status stays RESTORED after the connection is back. Screens that failed to load
 * while offline retry when they see this status.
 */
const BACK_ONLINE_MS = 3000;

/**
 * Calls the listener with the state of the internet connection, now and after each change, until
 * the returned function is called. After DISCONNECTED comes RESTORED, and 3 s later CONNECTED. As
 * long as the state is unknown, it counts as CONNECTED.
 */
export function watchConnectivity(listener: (status: InternetStatus) => void): () => void {
  let status: InternetStatus = InternetStatus.CONNECTED;
  let backOnlineTimer: ReturnType<typeof setTimeout> | undefined;
  const change = (next: InternetStatus) => {
    clearTimeout(backOnlineTimer);
    status = next;
    listener(next);
    if (next === InternetStatus.RESTORED) {
      backOnlineTimer = setTimeout(() => change(InternetStatus.CONNECTED), BACK_ONLINE_MS);
    }
  };
  change(InternetStatus.CONNECTED);
  const stop = onReachability((isReachable) => {
    if (isReachable === false && status !== InternetStatus.DISCONNECTED) {
      change(InternetStatus.DISCONNECTED);
    } else if (isReachable !== false && status === InternetStatus.DISCONNECTED) {
      change(InternetStatus.RESTORED);
    }
  });
  return () => {
    clearTimeout(backOnlineTimer);
    stop();
  };
}

/**
 * Returns the state of the internet connection, and copies it to the store for all other screens.
 */
export function useConnectivity(): InternetStatus {
  const [status, setStatus] = useState<InternetStatus>(InternetStatus.CONNECTED);
  useEffect(
    () =>
      watchConnectivity((next) => {
        setStatus(next);
        dispatchAction(setUserInternetConnectivityStatus(next));
        if (next === InternetStatus.RESTORED) {
          dataChanged('online');
        }
      }),
    [],
  );
  return status;
}
