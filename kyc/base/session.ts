import { Lifetime } from '@device/tools/lifetime';

/**
 * Ends when the user signs out. Other files use it to clear the user's data and to drop late
 * replies. Only the app knows about the sign-out, and calls `terminateSdk`.
 */
export const session = new Lifetime();
