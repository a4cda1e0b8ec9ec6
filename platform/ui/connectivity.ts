import { onReachability } from '@device/network/reachability';
import { setUserInternetConnectivityStatus } from '@platform/core/actions/auth';
import { InternetStatus } from '@platform/core/sentinels';
import { dispatchAction } from '@platform/core/store';
import { useEffect, useState } from 'react';

/** Screens that failed to load while offline try again when they see `RESTORED`. */
const BACK_ONLINE_MS = 3000;

/**
 * Follows the connection until the answered function is called: lost, for a moment restored, then
 * simply there. A connection not known yet counts as there.
 */
export function watchConnectivity(tell: (status: InternetStatus) => void): () => void {
  let status: InternetStatus = InternetStatus.CONNECTED;
  let settling: ReturnType<typeof setTimeout> | undefined;
  const change = (next: InternetStatus) => {
    clearTimeout(settling);
    status = next;
    tell(next);
    if (next === InternetStatus.RESTORED) {
      settling = setTimeout(() => change(InternetStatus.CONNECTED), BACK_ONLINE_MS);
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
    clearTimeout(settling);
    stop();
  };
}

/** The connection as the user is told of it, which the store then holds for everyone else. */
export function useConnectivity(): InternetStatus {
  const [status, setStatus] = useState<InternetStatus>(InternetStatus.CONNECTED);
  useEffect(
    () =>
      watchConnectivity((next) => {
        setStatus(next);
        dispatchAction(setUserInternetConnectivityStatus(next));
      }),
    [],
  );
  return status;
}
