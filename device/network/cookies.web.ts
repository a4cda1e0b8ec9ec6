/** What sends a call that must carry no cookies: the usual transport adds those of the page's host. */
export const cookielessTransport = 'fetch';

/** They are the browser's own; the server has ended what they stood for. */
export function clearCookies(): void {}
