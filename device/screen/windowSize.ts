import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');
const screen = Dimensions.get('screen');

/** A window below this share of the screen's height shares the screen with another app. */
const MIN_FULL_SCREEN_HEIGHT = 0.8;

/**
 * Size of the app's window. Up to Android 14 its height is first reported without the system bars. The
 * app hides these bars, so a window that fills the screen gets the screen's height.
 */
export const windowSize = {
  width,
  height: height > screen.height * MIN_FULL_SCREEN_HEIGHT ? screen.height : height,
};
