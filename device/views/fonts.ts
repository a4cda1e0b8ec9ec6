import { loadAsync } from 'expo-font';

/** Loads font files under the names that styles use. Resolves when text can be rendered with them. */
export const loadTypefaces = (fonts: Readonly<Record<string, number>>): Promise<void> =>
  loadAsync(fonts);
