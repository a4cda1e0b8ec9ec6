import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoHandle {
  /** Jumps to a time in seconds from the start. */
  seek(time: number): void;
}

export interface VideoViewProps {
  /** File that is part of the app, or a URL. */
  source: number | string;
  isPaused: boolean;
  onLoad?: () => void;
  /** Called regularly with the current time and the length of the video, in seconds. */
  onProgress?: (time: number, duration: number) => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<VideoHandle>;
}
