/** `?gallery`, or `?gallery=dialogs` for one page of it. */
export const requestedPage = (): string | null =>
  new URLSearchParams(window.location.search).get('gallery');
