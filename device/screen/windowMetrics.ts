import { Dimensions } from 'react-native';
import { initialWindowMetrics, type Metrics } from 'react-native-safe-area-context';

const { width, height } = Dimensions.get('screen');

/**
 * Size of the window and the areas that the phone covers, such as the status bar, for the first frame.
 *
 * A busy phone may not report them in time (`initialWindowMetrics` is null). Without the default below,
 * the first frame would be empty, and `expo-updates` would take it for a successful start of a new
 * release.
 */
export const windowMetrics: Metrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, width, height },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
