import { Lifetime } from '@device/tools/lifetime';

/**
 * The time in which one player is signed in. Data of the player is reset when it ends, at sign-out.
 */
export const playerLifetime = new Lifetime();
