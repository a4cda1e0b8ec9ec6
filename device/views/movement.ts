import type { ViewProps } from 'react-native';

export interface Moment {
  opacity?: number;
  /** One after the other. */
  transform?: { translateX?: number; translateY?: number; scale?: number; rotate?: string }[];
}

export interface Movement {
  /** How the view looks at which part of the time. */
  moments: { from: Moment; to: Moment; [part: `${number}%`]: Moment };
  /** Of one run, in ms. */
  duration: number;
  easing: 'linear' | 'ease-out';
  isEndless?: boolean;
}

export interface MovingViewProps extends ViewProps {
  movement: Movement;
}
