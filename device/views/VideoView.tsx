import { useEventListener } from 'expo';
import { VideoView as SystemVideoView, useVideoPlayer } from 'expo-video';
import { useEffect, useImperativeHandle } from 'react';
import type { VideoViewProps } from './videoTypes';

export type { VideoHandle, VideoViewProps } from './videoTypes';

const PROGRESS_INTERVAL_S = 0.25;

/** Video without controls, scaled to fit completely into its box. */
export function VideoView({ source, isPaused, onLoad, onProgress, style, ref }: VideoViewProps) {
  const player = useVideoPlayer(source, (created) => {
    created.timeUpdateEventInterval = PROGRESS_INTERVAL_S;
  });
  useEffect(() => {
    if (isPaused) {
      player.pause();
    } else {
      player.play();
    }
  }, [player, isPaused]);
  // `sourceLoad` comes once. The status "readyToPlay" would come again after each wait for data and each
  // seek.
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
      // The default surface ignores rounded corners and movements of the box around it.
      surfaceType="textureView"
    />
  );
}
