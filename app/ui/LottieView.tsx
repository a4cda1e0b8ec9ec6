import { elapsedSince, monotonicNow } from '@device/tools/monotonic';
import {
  type AnimationHandle,
  AnimationPlayer,
  type AnimationPlayerProps,
} from '@device/views/animationPlayer';
import { memo, type RefObject, useEffect, useRef } from 'react';

interface LottieViewProps extends Omit<AnimationPlayerProps, 'ref'> {
  /**
   * Gives the caller control of the playback. The animation then starts only if the caller calls
   * `play`, or with `autoPlay`.
   */
  handle?: RefObject<AnimationHandle | null>;
  /**
   * After the end, the part from this frame to the end is repeated for ever. Needs `handle` and
   * `loop={false}`.
   */
  loopFromFrame?: number;
}

export const LottieView = memo(function LottieView({
  handle,
  autoPlay = false,
  loopFromFrame,
  onAnimationFinish,
  ...rest
}: LottieViewProps) {
  const ownHandle = useRef<AnimationHandle>(null);
  const player = handle ?? ownHandle;
  const shouldStart = !handle && !autoPlay;
  useEffect(() => {
    if (shouldStart) {
      ownHandle.current?.play();
    }
  }, [shouldStart]);
  const restartedAt = useRef(Number.NEGATIVE_INFINITY);
  const finish = (isCancelled: boolean) => {
    if (loopFromFrame === undefined || !handle) {
      onAnimationFinish?.(isCancelled);
      return;
    }
    const { source, speed = 1 } = rest;
    const loopMs = ((source.op - loopFromFrame) / source.fr / speed) * 1000;
    // With the phone's animations switched off, each playback ends at once. Restarts would then
    // follow each other without a pause, and use up the battery.
    if (isCancelled || elapsedSince(restartedAt.current) > loopMs / 2) {
      restartedAt.current = monotonicNow();
      handle.current?.play(loopFromFrame, source.op);
    }
  };
  return <AnimationPlayer {...rest} ref={player} autoPlay={autoPlay} onAnimationFinish={finish} />;
});
