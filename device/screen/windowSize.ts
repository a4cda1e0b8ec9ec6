import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');
const screen = Dimensions.get('screen');

/** Of the screen's height; a lower window shares the screen with another app. */
const WHOLE = 0.8;

/** Up to Android 14, a window's height is first told without the system's bars, which the app hides. */
export const windowSize = {
  width,
  height: height > screen.height * WHOLE ? screen.height : height,
};
