import { addVisibilityListener, setVisibilityAsync } from 'expo-navigation-bar';
import { StatusBar } from 'react-native';

/** Hides the status bar and the navigation bar until the returned function is called. */
export function enterImmersiveMode(): () => void {
  const setNavigationBar = (visibility: 'visible' | 'hidden') =>
    setVisibilityAsync(visibility).catch(() => {});
  StatusBar.setHidden(true);
  setNavigationBar('hidden');
  // System dialogs show the navigation bar again.
  const subscription = addVisibilityListener(({ visibility }) => {
    if (visibility === 'visible') {
      setNavigationBar('hidden');
    }
  });
  return () => {
    subscription.remove();
    StatusBar.setHidden(false);
    setNavigationBar('visible');
  };
}
