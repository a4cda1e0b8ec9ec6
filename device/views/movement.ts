import type { ViewProps } from 'react-native';

export interface ViewKeyframe {
  opacity?: number;
  /** One after the other. */
  transform?: { translateX?: number; translateY?: number; scale?: number; rotate?: string }[];
}

export interface ViewAnimation {
  /** How the view looks at which part of the time. */
  moments: { from: ViewKeyframe; to: ViewKeyframe; [part: `${number}%`]: ViewKeyframe };
  /** Of one run, in ms. */
  duration: number;
  easing: 'linear' | 'ease-out';
  isEndless?: boolean;
}

export interface MovingViewProps extends ViewProps {
  movement: ViewAnimation;
}
