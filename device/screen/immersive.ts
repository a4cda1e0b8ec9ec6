import { StatusBar } from 'react-native';

/** Gives the whole display to the app, until the answered function is called. */
export function enterImmersiveMode(): () => void {
  StatusBar.setHidden(true);
  return () => StatusBar.setHidden(false);
}
