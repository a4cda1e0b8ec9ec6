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
  const finish = (isCancelled: boolean) => {
    if (loopFromFrame !== undefined && handle) {
      handle.current?.play(loopFromFrame, rest.source.op);
    } else {
      onAnimationFinish?.(isCancelled);
    }
  };
  return <AnimationPlayer {...rest} ref={player} autoPlay={autoPlay} onAnimationFinish={finish} />;
});
