import { Platform } from 'react-native';

/** The one place that knows where the app runs. A browser stands for an Android phone. */
export function platformName(): 'android' | 'ios' {
  return Platform.OS === 'ios' ? 'ios' : 'android';
}

export function isIos(): boolean {
  return platformName() === 'ios';
}
