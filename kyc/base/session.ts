import { Lifetime } from '@device/tools/lifetime';

/** What belongs to the player who is signed in ends with his sign-out, which only the app knows of. */
export const session = new Lifetime();
