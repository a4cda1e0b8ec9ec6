import { DAY, now } from './time';

let currentSeed = 0;
let moment = 0;
let state = 0;

/** Sets the seed of all random numbers. The same seed gives the same simulation. */
export function seed(number: number): void {
  currentSeed = number;
  moment = 0;
  Math.random = () => chance(2 ** 30) / 2 ** 30;
}

/**
 * Returns a random integer from 0 up to, but not including, the limit. The sequence starts again
 * whenever the simulated time changes, so the numbers don't depend on how many were used before.
 */
export function chance(limit: number): number {
  if (moment !== now()) {
    moment = now();
    state = currentSeed * 2_654_435_761 + (moment % DAY) * 40_503;
  }
  state = (state + 0x6d2b79f5) | 0;
  let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
  mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
  return ((mixed ^ (mixed >>> 14)) >>> 0) % limit;
}

export const oneIn = (limit: number) => chance(limit) === 0;

export const pick = <Thing>(things: readonly Thing[]): Thing =>
  things[chance(things.length)] as Thing;
