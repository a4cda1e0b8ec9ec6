import { Lifetime } from '@device/tools/lifetime';

/** What belongs to the player who is signed in ends with his sign-out. */
export const playerLifetime = new Lifetime();
