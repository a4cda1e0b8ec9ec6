import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');
const screen = Dimensions.get('screen');

/** The least part of the screen that a window has which isn't one of two. */
const WHOLE = 0.8;

/** Up to Android 14, a window is at first told without the system's bars, which the app hides. */
export const windowSize = {
  width,
  height: height > screen.height * WHOLE ? screen.height : height,
};
