/** A browser hears little of a network that changes, so it asks all along. */
export const pauses = { reachabilityShortTimeout: 1000, reachabilityLongTimeout: 3000 };
