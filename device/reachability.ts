import NetInfo from '@react-native-community/netinfo';
import { backendOrigin } from './backendOrigin';
import { reachabilityRules } from './reachabilityRules';

/** Null while it is not known yet. */
export type Reachability = boolean | null;

NetInfo.configure({
  ...reachabilityRules,
  reachabilityUrl: `${backendOrigin}/reachable`,
  reachabilityTest: async (response) => response.status === 204,
  reachabilityRequestTimeout: 5000,
});

let current: Reachability = null;

/** Tells the present state at once, then each change, until the answered function is called. */
export function onReachability(listener: (isReachable: Reachability) => void): () => void {
  return NetInfo.addEventListener(({ isInternetReachable }) => {
    current = isInternetReachable;
    listener(isInternetReachable);
  });
}

/** As it was told last; null when nobody has listened so far. */
export function lastReachability(): Reachability {
  return current;
}

export async function getReachability(): Promise<Reachability> {
  return (await NetInfo.fetch()).isInternetReachable;
}

/** For the connection details in reports, such as "wifi". */
export async function getNetworkType(): Promise<string> {
  return (await NetInfo.fetch()).type;
}
