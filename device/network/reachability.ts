import NetInfo from '@react-native-community/netinfo';
import { backendOrigin } from './backendOrigin';
import { pauses } from './reachabilityPauses';

/** Null while it is not known yet. */
export type Reachability = boolean | null;

NetInfo.configure({
  ...pauses,
  // The system only knows whether there is a network: a browser never asks what lies behind it, and
  // some networks let the backend through but not Android's own check.
  useNativeReachability: false,
  reachabilityUrl: `${backendOrigin}/reachable`,
  reachabilityTest: async (response) => response.status === 204,
  reachabilityRequestTimeout: 5000,
});

/** Tells the present state at once, then each change, until the answered function is called. */
export function onReachability(listener: (isReachable: Reachability) => void): () => void {
  return NetInfo.addEventListener(({ isInternetReachable }) => listener(isInternetReachable));
}
