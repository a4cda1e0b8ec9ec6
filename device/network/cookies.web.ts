/** They are the browser's own; the server has ended what they stood for. */
export function clearCookies(): void {}
