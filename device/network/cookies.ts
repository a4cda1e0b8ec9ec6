import { NativeModules } from 'react-native';

/** By which transport a call leaves the cookies at home that it isn't meant to carry: by any. */
export const cookielessTransport = undefined;

interface Networking {
  clearCookies(callback: (hadSome: boolean) => void): void;
}

/** Of the app's calls and of the pages inside it, such as a sign-in at the government's service. */
export function clearCookies(): void {
  const { Networking }: { Networking?: Networking } = NativeModules;
  Networking?.clearCookies(() => {});
}
