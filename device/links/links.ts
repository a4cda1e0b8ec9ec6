import { DeviceEventEmitter, Linking } from 'react-native';
import { isRestarted } from '../phone/isRestarted';
import { runsCode } from './linkRules';

/** Opens an address outside the app; fails when nothing there takes it. */
export async function openLink(address: string): Promise<void> {
  if (runsCode(address)) {
    throw new Error(`Not a link: ${address}`);
  }
  await Linking.openURL(address);
}

export async function canOpenLink(address: string): Promise<boolean> {
  return !runsCode(address) && Linking.canOpenURL(address).catch(() => false);
}

let firstLink: string | null = null;

/**
 * The link that the app was started by, once. The system still names it when the code starts anew, or
 * the screen alone, as after a change of the phone's language.
 */
export async function getFirstLink(): Promise<string | null> {
  const link = isRestarted ? null : await Linking.getInitialURL();
  const isNew = link !== firstLink;
  firstLink = link;
  return isNew ? link : null;
}

/** Links that arrive while the app runs, until the answered function is called. */
export function onLink(listener: (address: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/** Brings a link from inside the app, as if the system had passed it on. */
export function passLink(address: string): void {
  DeviceEventEmitter.emit('url', { url: address });
}
