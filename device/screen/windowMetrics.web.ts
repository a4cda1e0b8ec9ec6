import type { Metrics } from 'react-native-safe-area-context';

const { offsetWidth: width, offsetHeight: height } = document.documentElement;

/** Size of the page. No areas are covered until the browser reports some. */
export const windowMetrics: Metrics = {
  frame: { x: 0, y: 0, width, height },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
