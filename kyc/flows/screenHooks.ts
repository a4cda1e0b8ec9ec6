import { Bootstrap } from '@kyc/engine/Bootstrap';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

/** Tells, after an answer has come, whether the user is still there to see it. */
export function useIsOpen(): () => boolean {
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return useCallback(() => isOpen.current, []);
}

/**
 * Leads on to another screen after an answer or a pause: at once when this screen is in front, or as
 * soon as it is again. Who has closed it meanwhile is left alone, whatever he does now.
 */
export function useLeadOn(): (lead: () => void) => void {
  const navigation = useNavigation();
  const isOpen = useIsOpen();
  const waiting = useRef<() => void>(undefined);
  useFocusEffect(
    useCallback(() => {
      waiting.current?.();
      waiting.current = undefined;
    }, []),
  );
  return useCallback(
    (lead) => {
      if (isOpen() && navigation.isFocused()) {
        lead();
      } else {
        waiting.current = lead;
      }
    },
    [navigation, isOpen],
  );
}

/**
 * Tells the app, after a pause, that the check is over, also when its screen has been closed. A
 * newer check that has begun meanwhile hears nothing of it. Answers how to call it off.
 */
export function completeAfter(ms: number): () => void {
  const callbacks = Bootstrap.navigationCallbacks;
  const timer = setTimeout(() => {
    if (callbacks === Bootstrap.navigationCallbacks) {
      callbacks?.onComplete();
    }
  }, ms);
  return () => clearTimeout(timer);
}

export const pause = (ms: number) => new Promise<void>((done) => setTimeout(done, ms));
