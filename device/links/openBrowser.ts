import { NativeModules } from 'react-native';

interface Opener {
  openUrl(url: string): Promise<boolean>;
}

/**
 * Opens a URL in the browser through the app's own native module, and returns whether that worked. The
 * module is not written yet, so the result is always false.
 */
export async function openBrowser(url: string): Promise<boolean> {
  const { GameModule }: { GameModule?: Opener } = NativeModules;
  return (await GameModule?.openUrl(url).catch(() => false)) === true;
}
