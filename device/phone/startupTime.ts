/** `rnStartupTiming` exists only on phones. */
interface PhonePerformance extends Performance {
  rnStartupTiming?: { startTime?: number | null };
}

/**
 * Returns the milliseconds since the app was started. On phones `performance.now()` counts from the
 * start of the phone, so the start time of the app is subtracted.
 */
export async function getStartupTime(): Promise<number> {
  const { rnStartupTiming }: PhonePerformance = performance;
  return Math.round(performance.now() - (rnStartupTiming?.startTime ?? 0));
}
