import { NativeModules } from 'react-native';

/** HTTP adapter for API calls without cookies. On phones the default adapter can leave them out. */
export const cookielessTransport = undefined;

interface Networking {
  clearCookies(callback: (hadSome: boolean) => void): void;
}

/**
 * Deletes all cookies: those of the app's API calls, and those of web pages inside the app, such as the
 * sign-in page of the government's document service.
 */
export function clearCookies(): void {
  const { Networking }: { Networking?: Networking } = NativeModules;
  Networking?.clearCookies(() => {});
}

/** No header is needed: on a phone the cookies always belong to the player who is signed in. */
export const sessionHeader = (_sessionId?: string): Record<string, string> => ({});
