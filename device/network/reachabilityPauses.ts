/** Milliseconds until the backend is asked again whether it answers; a new network asks at once. */
export const pauses = { reachabilityShortTimeout: 5000, reachabilityLongTimeout: 60_000 };
