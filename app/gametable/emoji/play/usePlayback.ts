import { SoundController } from '@app/assets/SoundController';
import { useEffect, useEffectEvent } from 'react';
import type { Emoji } from '../types';

/** Sounds as long as the emoji shows, and tells its end: with true when it was cut short. */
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
