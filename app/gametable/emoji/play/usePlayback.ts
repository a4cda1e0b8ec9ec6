import { SoundController } from '@app/assets/SoundController';
import { useEffect, useEffectEvent } from 'react';
import type { Emoji } from '../types';

/** Plays the emoji's sound while it is shown, and calls `onAnimationFinish` after `duration` ms. */
export function usePlayback(
  { json, sound }: Emoji,
  duration: number,
  onAnimationFinish: (isCancelled: boolean) => void,
): void {
  const finish = useEffectEvent(onAnimationFinish);
  useEffect(() => {
    if (json && sound) {
      SoundController.getInstance().playSound(sound);
      return () => SoundController.getInstance().stopSound(sound);
    }
  }, [json, sound]);
  useEffect(() => {
    const end = setTimeout(() => finish(false), duration);
    return () => clearTimeout(end);
  }, [duration]);
}
