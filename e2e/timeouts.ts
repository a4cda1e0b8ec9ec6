/**
 * Milliseconds: longer than any step takes on the slowest machine. A test waits for the thing itself,
 * and never for a time in which it should have come.
 */
export const TIMEOUT_MS = 60_000;

/** To the app a busy machine looks like a weak link, over which it joins nothing. */
export const PATIENT_LOBBY = {
  joinApiPingThreshold: TIMEOUT_MS,
  pingThreshold: TIMEOUT_MS,
  maxConsecutivePingMisses: 40,
};
