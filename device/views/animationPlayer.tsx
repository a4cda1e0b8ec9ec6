/*
 * Shows a Lottie animation with the native library and lets the parent control it through a
 * handle. Playback loops unless the caller turns that off.
 */
import LottieView from 'lottie-react-native';
import { type ComponentRef, useImperativeHandle, useRef } from 'react';
import type { AnimationPlayerProps } from './animationTypes';

export type { AnimationDocument, AnimationHandle, AnimationPlayerProps } from './animationTypes';

export function AnimationPlayer({
  ref,
  loop = true,
  onAnimationFinish,
  ...rest
}: AnimationPlayerProps) {
  const view = useRef<ComponentRef<typeof LottieView>>(null);
  // The handle reads `view.current` at each call, so a call does nothing while no view is mounted.
  useImperativeHandle(ref, () => ({
    play: (startFrame, endFrame) => view.current?.play(startFrame, endFrame),
    pause: () => view.current?.pause(),
    reset: () => view.current?.reset(),
  }));
  return (
    <LottieView
      {...rest}
      ref={view}
      loop={loop}
      onAnimationFinish={onAnimationFinish}
      // Reports the end also if the animation can't be shown, because callers may wait for it.
      onAnimationFailure={() => onAnimationFinish?.(false)}
    />
  );
}
