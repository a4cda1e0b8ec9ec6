import type { ViewProps } from 'react-native';

export interface ViewKeyframe {
  opacity?: number;
  /** Transformations, applied in this order. */
  transform?: { translateX?: number; translateY?: number; scale?: number; rotate?: string }[];
}

export interface ViewAnimation {
  /** Styles at the start, at the end and at percentages of the duration. */
  keyframes: { from: ViewKeyframe; to: ViewKeyframe; [part: `${number}%`]: ViewKeyframe };
  /** Milliseconds of one run. */
  duration: number;
  easing: 'linear' | 'ease-out';
  isEndless?: boolean;
}

export interface MovingViewProps extends ViewProps {
  movement: ViewAnimation;
}
