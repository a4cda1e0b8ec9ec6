/** Returns the part of a UPI id before its handle, such as "@upi". */
const nameOf = (upiId: string) => upiId.split('@')[0] ?? '';

export const withHandle = (upiId: string, handle: string): string => nameOf(upiId) + handle;

/**
 * Returns complete ids that start with the typed text. There are none before the user types "@".
 */
export const suggestionsFor = (upiId: string, handles: readonly string[]): string[] =>
  upiId.includes('@')
    ? handles
        .map((handle) => withHandle(upiId, handle))
        .filter((candidate) => candidate !== upiId && candidate.startsWith(upiId))
    : [];
