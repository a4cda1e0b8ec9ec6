/** A phone has no address to ask for the gallery in. */
export const requestedPage = (): string | null => null;

export const requestedOption = (_name: string): string | null => null;
