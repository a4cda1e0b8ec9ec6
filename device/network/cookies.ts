import { NativeModules } from 'react-native';

/** What sends a call that must carry no cookies: on phones the usual transport can. */
export const cookielessTransport = undefined;

interface Networking {
  clearCookies(callback: (hadSome: boolean) => void): void;
}

/** Of the app's calls and of the pages inside it, such as a sign-in at the government's service. */
export function clearCookies(): void {
  const { Networking }: { Networking?: Networking } = NativeModules;
  Networking?.clearCookies(() => {});
}

/** A phone's cookies are always those of the player on its screen. */
export const sessionHeader = (_sessionId?: string): Record<string, string> => ({});
