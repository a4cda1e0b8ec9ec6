import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

/** Reference to the app's only navigation container. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/**
 * Returns a function that tells whether the player is still on the current screen. Create it before a
 * slow operation, so that its result doesn't open something over another screen, such as a game.
 */
export function createOnScreenCheck(): () => boolean {
  const currentScreen = () =>
    navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;
  const startScreen = currentScreen();
  return () => currentScreen() === startScreen;
}
