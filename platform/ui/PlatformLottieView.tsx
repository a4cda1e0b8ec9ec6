import {
  type AnimationHandle,
  AnimationPlayer,
  type AnimationPlayerProps,
} from '@device/views/animationPlayer';
import { useEffect, useRef } from 'react';

/** A caller that gives a reference starts the animation through it. */
export function PlatformLottieView({ ref, autoPlay, ...rest }: AnimationPlayerProps) {
  const own = useRef<AnimationHandle>(null);
  const startsItself = autoPlay && !ref;
  useEffect(() => {
    if (startsItself) {
      own.current?.play();
    }
  }, [startsItself]);
  return <AnimationPlayer {...rest} ref={ref ?? own} />;
}
