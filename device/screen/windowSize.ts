import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');
const screen = Dimensions.get('screen');

/** A window below this share of the screen's height shares the screen with another app. */
const MIN_FULL_SCREEN_HEIGHT = 0.8;

/** On a wider screen the board would leave no space for the dice and the players. */
const MAX_ASPECT_RATIO = 0.6;
const COLUMN_ASPECT_RATIO = 9 / 16;

// The screen decides, because the app may start beside another app and fill the screen later.
const longSide = Math.max(screen.width, screen.height);
const isTooWide = Math.min(screen.width, screen.height) > longSide * MAX_ASPECT_RATIO;

/**
 * Size of the app within its window.
 *
 * - All sizes follow the width. On tablets and unfolded foldables, the app is therefore a column with
 *   the shape of a phone. `AppColumn` limits it to this width.
 * - Up to Android 14, the height is first reported without the system bars. The app hides these bars,
 *   so a window that fills the screen gets the screen's height.
 */
export const windowSize = {
  width: isTooWide ? Math.min(width, Math.round(longSide * COLUMN_ASPECT_RATIO)) : width,
  height: height > screen.height * MIN_FULL_SCREEN_HEIGHT ? screen.height : height,
};
