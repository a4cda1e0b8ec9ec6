import { createHmac } from 'node:crypto';

/** A number from 0 up to, but not including, the limit. */
export type Chance = (limit: number) => number;

/**
 * Numbers that nobody can foresee without the seed, and anybody can repeat with it. The remainder
 * of 48 bits favours no face that a player could notice.
 */
export function chanceOf(seed: string): Chance {
  let drawn = 0;
  return (limit) => {
    drawn += 1;
    const digest = createHmac('sha256', seed).update(String(drawn)).digest();
    return digest.readUIntBE(0, 6) % limit;
  };
}
