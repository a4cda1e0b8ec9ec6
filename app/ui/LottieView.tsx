import {
  type AnimationHandle,
  AnimationPlayer,
  type AnimationPlayerProps,
} from '@device/views/animationPlayer';
import { memo, type RefObject, useEffect, useRef } from 'react';

interface LottieViewProps extends Omit<AnimationPlayerProps, 'ref'> {
  /** With a handle of the caller's, playback starts by `autoPlay` or through that handle. */
  handle?: RefObject<AnimationHandle | null>;
  /** The opening plays once, the rest from this frame on repeats; needs a handle. */
  loopFromFrame?: number;
}

export const LottieView = memo(function LottieView({
  handle,
  autoPlay = false,
  loopFromFrame,
  onAnimationFinish,
  ...rest
}: LottieViewProps) {
  const own = useRef<AnimationHandle>(null);
  const player = handle ?? own;
  const startsItself = !handle && !autoPlay;
  useEffect(() => {
    if (startsItself) {
      own.current?.play();
    }
  }, [startsItself]);
  const finish = (isCancelled: boolean) => {
    if (loopFromFrame !== undefined && handle) {
      handle.current?.play(loopFromFrame, rest.source.op);
    } else {
      onAnimationFinish?.(isCancelled);
    }
  };
  return <AnimationPlayer {...rest} ref={player} autoPlay={autoPlay} onAnimationFinish={finish} />;
});
