/** Always null: a phone has no page URL that could request the gallery. */
export const requestedPage = (): string | null => null;

export const requestedOption = (_name: string): string | null => null;
