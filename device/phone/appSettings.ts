import { Linking } from 'react-native';

/** Opens the page of this app in the phone's settings. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();
