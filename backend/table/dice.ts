import { createHmac } from 'node:crypto';

/** Returns a random integer from 0 up to, but not including, the limit. */
export type RandomInteger = (limit: number) => number;

/**
 * Creates a random number generator. The same seed gives the same numbers, and without the seed
 * they can't be predicted. With 48 random bits, the remainder is as good as evenly distributed.
 */
export function seededRandom(seed: string): RandomInteger {
  let count = 0;
  return (limit) => {
    count += 1;
    const digest = createHmac('sha256', seed).update(String(count)).digest();
    return digest.readUIntBE(0, 6) % limit;
  };
}
