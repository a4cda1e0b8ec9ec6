import { DeviceEventEmitter, Linking } from 'react-native';
import { isRestarted } from '../phone/isRestarted';
import { canRunCode } from './linkRules';
import { noteLink } from './recentLink';

/** Opens a URL outside the app. Rejects if nothing can open it, or if it could run code. */
export async function openLink(url: string): Promise<void> {
  if (canRunCode(url)) {
    throw new Error(`Not a link: ${url}`);
  }
  await Linking.openURL(url);
}

export async function canOpenLink(url: string): Promise<boolean> {
  return !canRunCode(url) && Linking.canOpenURL(url).catch(() => false);
}

let isAlreadyHandled = isRestarted;

/**
 * Returns the link that opened the app. After a restart of the JavaScript code the system still reports
 * the link that was already handled, so the first call returns null then.
 */
export async function getFirstLink(): Promise<string | null> {
  const link = isAlreadyHandled ? null : await Linking.getInitialURL();
  isAlreadyHandled = false;
  return link;
}

/**
 * Calls the listener with each link that arrives while the app runs, until the returned function is
 * called.
 */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    noteLink();
    listener(url);
  });
  return () => subscription.remove();
}

/** Passes a link from inside the app to the `onLink` listeners, as if the system had delivered it. */
export function emitLink(url: string): void {
  DeviceEventEmitter.emit('url', { url });
}
