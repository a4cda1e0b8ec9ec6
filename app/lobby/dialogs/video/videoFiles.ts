import type { VideoViewProps } from '@device/views/VideoView';

interface VideoConfig {
  videoSource: VideoViewProps['source'];
  /** Times in seconds, from the start on: the video waits at each for the player. */
  steps: readonly number[];
}

/** The app ships no video so far: each goes here by its name. */
export const videoFiles: Readonly<Partial<Record<string, Pick<VideoConfig, 'videoSource'>>>> = {};
export const videoConfigs: Readonly<Partial<Record<string, VideoConfig>>> = {};
/** The names of `videoConfigs`, for whoever opens one. */
export const videoConfigNames = {} as const;

/** The time in seconds at which a step ends. */
export function endOfStep(steps: readonly number[], step: number): number {
  return steps[step + 1] ?? steps.at(-1) ?? Number.POSITIVE_INFINITY;
}

export const isLastStep = (steps: readonly number[], step: number) => step >= steps.length - 2;

/** In whole per cent. */
export function progressOf(time: number, duration: number): number {
  return time && duration ? Math.min(100, Math.round((time / duration) * 100)) : 0;
}
