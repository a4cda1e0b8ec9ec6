/** Milliseconds for measuring durations. They never go back, even if the phone's clock is changed. */
export function monotonicNow(): number {
  return performance.now();
}

/** Whole milliseconds since `start`, which is an earlier result of `monotonicNow()`. */
export const elapsedSince = (start: number): number => Math.round(monotonicNow() - start);
