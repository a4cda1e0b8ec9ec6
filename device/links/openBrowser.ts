import { NativeModules } from 'react-native';

interface Opener {
  openUrl(address: string): Promise<boolean>;
}

/**
 * The app's own way to a browser; answers whether that has taken the address. It needs native code of
 * ours, which is not written yet.
 */
export async function openBrowser(address: string): Promise<boolean> {
  const { GameModule }: { GameModule?: Opener } = NativeModules;
  return (await GameModule?.openUrl(address).catch(() => false)) === true;
}
