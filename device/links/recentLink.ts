import { elapsedSince, monotonicNow } from '../tools/monotonic';

const RECENT_MS = 3000;

let receivedAt = Number.NEGATIVE_INFINITY;

/** Call this as soon as a link arrives, or the player taps a push message. */
export function noteLink(): void {
  receivedAt = monotonicNow();
}

/**
 * Returns whether the player has probably just returned to the app by a link or a push message. Both
 * arrive shortly before the app becomes active.
 */
export const hasRecentLink = (): boolean => elapsedSince(receivedAt) < RECENT_MS;
