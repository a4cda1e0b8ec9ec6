/** Milliseconds that only ever rise, whatever happens to the phone's clock. For spans, not dates. */
export function monotonicNow(): number {
  return performance.now();
}

/** What has gone by since a `monotonicNow()`, in whole milliseconds. */
export const elapsedSince = (start: number): number => Math.round(monotonicNow() - start);
