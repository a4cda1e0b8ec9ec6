import { Dimensions } from 'react-native';
import { initialWindowMetrics, type Metrics } from 'react-native-safe-area-context';

const { width, height } = Dimensions.get('screen');

/**
 * What the phone covers of its window, known before anything is drawn. The phone may be too busy to tell;
 * the app would then draw nothing at first, which its updates take for a good start.
 */
export const windowMetrics: Metrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, width, height },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
