/**
 * Longer than any step of a test takes on the slowest machine. Steps end as soon as the expected
 * event happens, so a long timeout delays only failures.
 */
export const TIMEOUT_MS = 60_000;

/**
 * Settings of the app under which it accepts slow pings. On a busy machine it would otherwise
 * consider the connection too weak for a join.
 */
export const PATIENT_LOBBY = {
  joinApiPingThreshold: TIMEOUT_MS,
  pingThreshold: TIMEOUT_MS,
  maxConsecutivePingMisses: 40,
};
