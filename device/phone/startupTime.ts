/** Only phones have it. */
interface PhonePerformance extends Performance {
  rnStartupTiming?: { startTime?: number | null };
}

/** Milliseconds since the app was started; a phone's own clock began with the phone. */
export async function getStartupTime(): Promise<number> {
  const { rnStartupTiming }: PhonePerformance = performance;
  return Math.round(performance.now() - (rnStartupTiming?.startTime ?? 0));
}
