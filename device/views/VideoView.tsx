import { useEventListener } from 'expo';
import { VideoView as SystemVideoView, useVideoPlayer } from 'expo-video';
import { useEffect, useImperativeHandle } from 'react';
import type { VideoViewProps } from './videoTypes';

export type { VideoHandle, VideoViewProps } from './videoTypes';

const REPORT_EVERY = 0.25;

/** A video without any controls, whole inside its box. */
export function VideoView({ source, isPaused, onLoad, onProgress, style, ref }: VideoViewProps) {
  const player = useVideoPlayer(source, (created) => {
    created.timeUpdateEventInterval = REPORT_EVERY;
  });
  useEffect(() => {
    if (isPaused) {
      player.pause();
    } else {
      player.play();
    }
  }, [player, isPaused]);
  // Its status is ready to play anew after each pause of the line and each leap.
  useEventListener(player, 'sourceLoad', () => onLoad?.());
  useEventListener(player, 'timeUpdate', ({ currentTime }) =>
    onProgress?.(currentTime, player.duration),
  );
  useEventListener(player, 'playToEnd', () => onProgress?.(player.duration, player.duration));
  useImperativeHandle(ref, () => ({
    seek: (time) => {
      player.currentTime = time;
    },
  }));
  return (
    <SystemVideoView
      player={player}
      contentFit="contain"
      nativeControls={false}
      style={style}
      // The usual one keeps its corners and its place while the box around it is round and moves.
      surfaceType="textureView"
    />
  );
}
