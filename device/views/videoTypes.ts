import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoHandle {
  /** In seconds from the start. */
  seek(time: number): void;
}

export interface VideoViewProps {
  /** A file that comes with the app, or an address. */
  source: number | string;
  isPaused: boolean;
  onLoad?: () => void;
  /** In seconds. */
  onProgress?: (time: number, duration: number) => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<VideoHandle>;
}
