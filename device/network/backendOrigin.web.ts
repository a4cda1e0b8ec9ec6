/** Origin of the page: the backend serves the page, too. */
export const backendOrigin = globalThis.location?.origin ?? '';
