/** The system mostly knows by itself; iOS is helped by a look at the backend now and then. */
export const reachabilityRules = {
  useNativeReachability: true,
  reachabilityShortTimeout: 5000,
  reachabilityLongTimeout: 60_000,
};
