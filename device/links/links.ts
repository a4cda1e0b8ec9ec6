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

let isTaken = isRestarted;

/** The link that opened the app. The system still names it when the app starts its code anew. */
export async function getFirstLink(): Promise<string | null> {
  const link = isTaken ? null : await Linking.getInitialURL();
  isTaken = false;
  return link;
}

/** Links that arrive while the app runs, until the answered function is called. */
export function onLink(listener: (address: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/** Brings a link from inside the app, as if the system had passed it on. */
export function emitLink(address: string): void {
  DeviceEventEmitter.emit('url', { url: address });
}
