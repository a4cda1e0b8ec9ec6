/** Milliseconds since the app was started. */
export async function getStartupTime(): Promise<number> {
  return Math.round(performance.now());
}
