import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import type { VideoViewProps } from './videoTypes';

export type { VideoHandle, VideoViewProps } from './videoTypes';

/** Video without controls, scaled to fit completely into its box. */
export function VideoView({ source, isPaused, onLoad, onProgress, style, ref }: VideoViewProps) {
  const element = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    if (isPaused) {
      element.current?.pause();
    } else {
      // Browsers may refuse to play before the first press on the page. The video then stays paused.
      element.current?.play().catch(() => {});
    }
  }, [isPaused]);
  useImperativeHandle(ref, () => ({
    seek: (time) => {
      if (element.current) {
        element.current.currentTime = time;
      }
    },
  }));
  const report = () => {
    const { currentTime = 0, duration = 0 } = element.current ?? {};
    onProgress?.(currentTime, duration);
  };
  return (
    // biome-ignore lint/a11y/useMediaCaption: the app's own videos carry their texts in the picture.
    <video
      ref={element}
      src={String(source)}
      onLoadedData={onLoad}
      onTimeUpdate={report}
      onEnded={report}
      playsInline
      style={{ objectFit: 'contain', ...webStyle(style) }}
    />
  );
}

const webStyle = (style: VideoViewProps['style']) =>
  StyleSheet.flatten(style) as React.CSSProperties & ViewStyle;
