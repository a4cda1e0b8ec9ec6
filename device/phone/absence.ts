/**
 * Tells whether the player has left the app. Phones stop apps in the background, so code that was waiting
 * there can continue hours later. It must not take a fee then, because the player no longer expects it.
 */
import { monotonicNow } from '../tools/monotonic';
import { onAppState } from './appState';

/**
 * Longer than a permission dialog or a visit to the phone's settings, which also move the app to the
 * background.
 */
const MAX_ABSENCE_MS = 180_000;
/** Messages from the time of an absence arrive within this time after the return. */
const RETURN_MS = 5000;

const readClocks = () => ({ clock: Date.now(), monotonic: monotonicNow() });

const absence = {
  /** When the current absence began. */
  left: undefined as ReturnType<typeof readClocks> | undefined,
  /** When the last absence ended, on the monotonic clock. */
  returnedAt: Number.NEGATIVE_INFINITY,
  /** Total length of all earlier absences. */
  absentMs: 0,
};

/**
 * Returns the total time that the player has been away. A change of the phone's clock counts only during an
 * absence. The monotonic clock alone is not enough, because it may stop while the phone sleeps.
 */
function absentTime(): number {
  const { left, absentMs } = absence;
  const now = readClocks();
  return left
    ? absentMs + Math.max(now.clock - left.clock, now.monotonic - left.monotonic)
    : absentMs;
}

onAppState((state) => {
  if (state === 'background') {
    absence.left ??= readClocks();
  } else if (state === 'active' && absence.left) {
    Object.assign(absence, {
      absentMs: absentTime(),
      left: undefined,
      returnedAt: monotonicNow(),
    });
  }
});

/**
 * Returns a function that tells whether the player has been away for a longer time since this call. `limitMs`
 * is the time that the player may need outside the app.
 */
export function createAwayCheck(limitMs = MAX_ABSENCE_MS): () => boolean {
  const before = absentTime();
  return () => absentTime() - before > limitMs;
}

/**
 * Returns whether the player is away, or has returned in the last 5 s. Use this for actions that start
 * without a press: even a short absence counts.
 */
export const isAway = (): boolean =>
  absence.left !== undefined || monotonicNow() - absence.returnedAt < RETURN_MS;
