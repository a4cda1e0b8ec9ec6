import { addVisibilityListener, setVisibilityAsync } from 'expo-navigation-bar';
import { StatusBar } from 'react-native';

/** Gives the whole display to the app, until the answered function is called. */
export function enterImmersiveMode(): () => void {
  const show = (visibility: 'visible' | 'hidden') => setVisibilityAsync(visibility).catch(() => {});
  StatusBar.setHidden(true);
  show('hidden');
  // A dialog of the system brings the bar back.
  const watch = addVisibilityListener(({ visibility }) => {
    if (visibility === 'visible') {
      show('hidden');
    }
  });
  return () => {
    watch.remove();
    StatusBar.setHidden(false);
    show('visible');
  };
}
