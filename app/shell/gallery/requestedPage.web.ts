/**
 * Returns the value of `?gallery` in the URL: the name of a gallery page, or an empty string for
 * the first page. Without `?gallery`, returns null.
 */
export const requestedPage = (): string | null => requestedOption('gallery');

export const requestedOption = (name: string): string | null =>
  new URLSearchParams(window.location.search).get(name);
