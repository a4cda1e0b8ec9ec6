/** The backend serves the page, so they share their address. */
export const backendOrigin = globalThis.location?.origin ?? '';
