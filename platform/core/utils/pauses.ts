/** Milliseconds. */
const FIRST = 2000;
const LONGEST = 60_000;

/**
 * The pause after so many failures in a row: each is twice as long as the one before, so that a server
 * in trouble is left in peace.
 */
export function pauseAfter(failures: number, first = FIRST, longest = LONGEST): number {
  return Math.min(first * 2 ** (failures - 1), longest);
}
