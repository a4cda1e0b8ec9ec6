/** What stands before the handle. */
const nameOf = (upiId: string) => upiId.split('@')[0] ?? '';

export const withHandle = (upiId: string, handle: string): string => nameOf(upiId) + handle;

/** Whole ids that begin like the one that is being typed. */
export const suggestionsFor = (upiId: string, handles: readonly string[]): string[] =>
  upiId.includes('@')
    ? handles
        .map((handle) => withHandle(upiId, handle))
        .filter((candidate) => candidate !== upiId && candidate.startsWith(upiId))
    : [];
