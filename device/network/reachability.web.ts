import NetInfo from '@react-native-community/netinfo';
import { backendOrigin } from './backendOrigin';
import type { Reachability } from './reachabilityTypes';

/** A browser only knows of a network, not what lies behind it, so the backend is asked all along. */
NetInfo.configure({
  useNativeReachability: false,
  reachabilityShortTimeout: 1000,
  reachabilityLongTimeout: 3000,
  reachabilityUrl: `${backendOrigin}/reachable`,
  reachabilityTest: async (response) => response.status === 204,
  reachabilityRequestTimeout: 5000,
});

/** Tells the present state at once, then each change, until the answered function is called. */
export function onReachability(listener: (isReachable: Reachability) => void): () => void {
  return NetInfo.addEventListener(({ isInternetReachable }) => listener(isInternetReachable));
}
