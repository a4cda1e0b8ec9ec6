import { Platform } from 'react-native';

/** Returns the platform on which the app runs. Browsers count as Android phones. */
export function platformName(): 'android' | 'ios' {
  return Platform.OS === 'ios' ? 'ios' : 'android';
}

export function isIos(): boolean {
  return platformName() === 'ios';
}
