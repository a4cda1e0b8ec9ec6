import { BackHandler } from 'react-native';

/**
 * Adds a handler for the phone's back button. The newest handler is called first. If it returns true,
 * the press is handled; otherwise the next older one is called.
 */
export function onHardwareBack(handler: () => boolean): { remove(): void } {
  return BackHandler.addEventListener('hardwareBackPress', handler);
}
