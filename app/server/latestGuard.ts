/**
 * Finds outdated replies, because a later call may get its reply first.
 *
 * Call the returned function when an API call starts. It returns a second function. Call that one when
 * the API call ends, with true if there was a usable reply. It returns false if the result is outdated,
 * because a later API call has already had a usable reply.
 */
export function createLatestGuard(): () => (hasReply: boolean) => boolean {
  let lastStarted = 0;
  let lastReplied = 0;
  return () => {
    lastStarted += 1;
    const callNumber = lastStarted;
    return (hasReply) => {
      const isNewest = callNumber > lastReplied;
      if (isNewest && hasReply) {
        lastReplied = callNumber;
      }
      return isNewest;
    };
  };
}
