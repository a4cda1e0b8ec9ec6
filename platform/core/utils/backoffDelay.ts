const FIRST_PAUSE_MS = 2000;
const MAX_PAUSE_MS = 60_000;

/**
 * Returns the milliseconds to wait after this number of consecutive failures. The pause doubles each time,
 * so that a server with problems isn't called too often. Up to half of it is left out at random, so that
 * many phones don't call the server at the same moment.
 */
export function backoffDelay(
  failures: number,
  first = FIRST_PAUSE_MS,
  longest = MAX_PAUSE_MS,
): number {
  const pause = Math.min(first * 2 ** (failures - 1), longest);
  return Math.round(pause * (1 - Math.random() / 2));
}
