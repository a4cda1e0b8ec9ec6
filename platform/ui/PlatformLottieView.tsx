import {
  type AnimationHandle,
  AnimationPlayer,
  type AnimationPlayerProps,
} from '@device/views/animationPlayer';
import { useEffect, useRef } from 'react';

/** Plays an animation. With `ref`, `autoPlay` has no effect: the caller starts the animation. */
export function PlatformLottieView({ ref, autoPlay, ...rest }: AnimationPlayerProps) {
  const ownRef = useRef<AnimationHandle>(null);
  const startsItself = autoPlay && !ref;
  useEffect(() => {
    if (startsItself) {
      ownRef.current?.play();
    }
  }, [startsItself]);
  return <AnimationPlayer {...rest} ref={ref ?? ownRef} />;
}
