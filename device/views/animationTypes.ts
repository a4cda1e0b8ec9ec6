import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Vector animation in the Lottie format. */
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
  /** Plays the whole animation, or only the part between two frames. */
  play(startFrame?: number, endFrame?: number): void;
  pause(): void;
  reset(): void;
}

export interface AnimationPlayerProps {
  ref?: Ref<AnimationHandle>;
  source: AnimationDocument;
  autoPlay?: boolean;
  /** True by default. */
  loop?: boolean;
  /** 1 by default; 2 is twice as fast. */
  speed?: number;
  resizeMode?: 'contain' | 'cover' | 'center';
  style?: StyleProp<ViewStyle>;
  /** Called when a playback ends: with true if it was interrupted, otherwise with false. */
  onAnimationFinish?: (isCancelled: boolean) => void;
}
