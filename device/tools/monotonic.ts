/** Milliseconds that only ever rise, whatever happens to the phone's clock. For spans, not dates. */
export function monotonicNow(): number {
  return performance.now();
}
