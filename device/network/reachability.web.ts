import NetInfo from '@react-native-community/netinfo';
import { backendOrigin } from './backendOrigin';
import type { Reachability } from './reachabilityTypes';

/** Browsers know only whether there is a network, so the module asks the backend regularly. */
NetInfo.configure({
  useNativeReachability: false,
  reachabilityShortTimeout: 1000,
  reachabilityLongTimeout: 3000,
  reachabilityUrl: `${backendOrigin}/reachable`,
  reachabilityTest: async (response) => response.status === 204,
  reachabilityRequestTimeout: 5000,
});

/**
 * Calls the listener with the current state, and after each change, until the returned function is
 * called.
 */
export function onReachability(listener: (isReachable: Reachability) => void): () => void {
  return NetInfo.addEventListener(({ isInternetReachable }) => listener(isInternetReachable));
}
