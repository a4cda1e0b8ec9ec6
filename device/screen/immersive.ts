import { StatusBar } from 'react-native';

/** Hides the status bar until the returned function is called. */
export function enterImmersiveMode(): () => void {
  StatusBar.setHidden(true);
  return () => StatusBar.setHidden(false);
}
