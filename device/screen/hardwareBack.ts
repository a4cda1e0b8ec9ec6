import { BackHandler } from 'react-native';

/**
 * Asked when the phone's back button is pressed, those added last first; the first one that
 * answers true ends it.
 */
export function onHardwareBack(handler: () => boolean): { remove(): void } {
  return BackHandler.addEventListener('hardwareBackPress', handler);
}
