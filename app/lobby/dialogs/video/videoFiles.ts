import type { VideoViewProps } from '@device/views/VideoView';

interface VideoConfig {
  videoSource: VideoViewProps['source'];
  /** Start of each step in seconds, followed by the end of the last step. */
  steps: readonly number[];
}

/** Videos that are part of the app, by name. There are none yet. */
export const videoFiles: Readonly<Partial<Record<string, Pick<VideoConfig, 'videoSource'>>>> = {};
export const videoConfigs: Readonly<Partial<Record<string, VideoConfig>>> = {};
/** Names of the entries in `videoConfigs`. */
export const videoConfigNames = {} as const;

/** Returns the time in seconds at which a step ends. */
export function endOfStep(steps: readonly number[], step: number): number {
  return steps[step + 1] ?? steps.at(-1) ?? Number.POSITIVE_INFINITY;
}

export const isLastStep = (steps: readonly number[], step: number) => step >= steps.length - 2;

/** Returns the progress in whole per cent. */
export function progressOf(time: number, duration: number): number {
  return time && duration ? Math.min(100, Math.round((time / duration) * 100)) : 0;
}
