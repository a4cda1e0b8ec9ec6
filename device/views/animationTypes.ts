import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A vector animation: the whole document, in the Lottie format. */
export interface AnimationDocument {
  v: string;
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  nm?: string;
  ddd?: number;
  assets: object[];
  layers: object[];
  markers?: object[];
}

export interface AnimationHandle {
  /** From the beginning, or between two frames. */
  play(startFrame?: number, endFrame?: number): void;
  pause(): void;
  reset(): void;
}

export interface AnimationPlayerProps {
  ref?: Ref<AnimationHandle>;
  source: AnimationDocument;
  autoPlay?: boolean;
  /** Default true. */
  loop?: boolean;
  /** Default 1. */
  speed?: number;
  resizeMode?: 'contain' | 'cover' | 'center';
  style?: StyleProp<ViewStyle>;
  /** Runs when a playback reaches its end, and with true when it was cut short. */
  onAnimationFinish?: (isCancelled: boolean) => void;
}
