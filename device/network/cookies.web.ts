/** The usual one always sends those of the page's own host. */
export const cookielessTransport = 'fetch';

/** They are the browser's own; the server has ended what they stood for. */
export function clearCookies(): void {}
