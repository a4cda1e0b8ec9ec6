import { isIos } from '@device/phone/platform';
import { captureView } from '@device/pictures/captureView';
import type { AnimationHandle } from '@device/views/animationPlayer';
import { createRef, useState } from 'react';
import type { View } from 'react-native';

/** The frame of its animations in which the win looks best. */
const BEST_FRAME = 84;

/** What of the banner friends get to see, and its animations. */
export function useWinPicture() {
  const [parts] = useState(() => ({
    view: createRef<View>(),
    leftConfetti: createRef<AnimationHandle>(),
    rightConfetti: createRef<AnimationHandle>(),
    badge: createRef<AnimationHandle>(),
  }));

  /** None where it can't be had: the text goes out all the same. */
  const take = async (): Promise<string | undefined> => {
    // There WhatsApp takes a text or a picture, not both.
    if (isIos()) {
      return undefined;
    }
    const { view, ...animations } = parts;
    for (const { current } of Object.values(animations)) {
      current?.play(BEST_FRAME, BEST_FRAME);
    }
    await new Promise(requestAnimationFrame);
    return captureView(view).catch(() => undefined);
  };
  return { parts, take };
}

export type WinPictureParts = ReturnType<typeof useWinPicture>['parts'];
