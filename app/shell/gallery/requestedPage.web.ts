/** `?gallery`, or `?gallery=dialogs` for one page of it. */
export const requestedPage = (): string | null => requestedOption('gallery');

export const requestedOption = (name: string): string | null =>
  new URLSearchParams(window.location.search).get(name);
