/** A browser only knows of a network, not what lies behind it, so the backend is asked all along. */
export const reachabilityRules = {
  useNativeReachability: false,
  reachabilityShortTimeout: 1000,
  reachabilityLongTimeout: 3000,
};
