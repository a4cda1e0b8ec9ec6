/** What sends a call that must carry no cookies: the usual transport adds those of the page's host. */
export const cookielessTransport = 'fetch';

/** They are the browser's own; the server has ended what they stood for. */
export function clearCookies(): void {}

/**
 * Tells in which session a call was sent. By now the cookie may be that of another player, who has
 * signed in in another window: the server refuses the call then, in place of charging him.
 */
export const sessionHeader = (sessionId?: string): Record<string, string> =>
  sessionId ? { 'Session-Id': sessionId } : {};
