import { isIos } from '@device/phone/platform';
import { captureView } from '@device/pictures/captureView';
import type { AnimationHandle } from '@device/views/animationPlayer';
import { createRef, useState } from 'react';
import type { View } from 'react-native';

/** Frame of the animations that is shown in the image. */
const BEST_FRAME = 84;

/** Returns refs for the parts of the `Win` view, and a function that takes an image of it. */
export function useWinPicture() {
  const [parts] = useState(() => ({
    view: createRef<View>(),
    leftConfetti: createRef<AnimationHandle>(),
    rightConfetti: createRef<AnimationHandle>(),
    badge: createRef<AnimationHandle>(),
  }));

  /** Returns undefined if no image can be taken. The text is then shared without it. */
  const take = async (): Promise<string | undefined> => {
    // On iOS, WhatsApp accepts either a text or an image, not both.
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
