/**
 * HTTP adapter for API calls without cookies. The default adapter (XMLHttpRequest) always sends the
 * cookies of the page's own host.
 */
export const cookielessTransport = 'fetch';

/** No-op in the browser: the server has already ended the session. */
export function clearCookies(): void {}

/**
 * Header with the session in which an API call was made. If another player has signed in in another
 * window since then, the browser sends that player's cookie. The server sees the difference and refuses
 * the call, instead of charging the wrong player.
 */
export const sessionHeader = (sessionId?: string): Record<string, string> =>
  sessionId ? { 'Session-Id': sessionId } : {};
