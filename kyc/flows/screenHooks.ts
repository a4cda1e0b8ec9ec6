import { Bootstrap } from '@kyc/engine/Bootstrap';
import { areScreensOpen } from '@kyc/engine/sdkNavigation';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

/**
 * Returns a function that tells whether the component is still mounted, for use after a request.
 */
export function useIsMounted(): () => boolean {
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
 * Returns a function for opening another screen after a reply or a pause. It runs the callback at
 * once if this screen is in front, or else when this screen is in front again. If the user has
 * closed this screen, the callback never runs.
 */
export function useRunWhenFocused(): (openScreen: () => void) => void {
  const navigation = useNavigation();
  const isOpen = useIsMounted();
  const pendingCallback = useRef<() => void>(undefined);
  useFocusEffect(
    useCallback(() => {
      pendingCallback.current?.();
      pendingCallback.current = undefined;
    }, []),
  );
  return useCallback(
    (openScreen) => {
      if (isOpen() && navigation.isFocused()) {
        openScreen();
      } else {
        pendingCallback.current = openScreen;
      }
    },
    [navigation, isOpen],
  );
}

/**
 * Calls the app's `onComplete` after a delay, even if the screen has been closed by then. The call
 * is dropped if another check has started or the user has signed out in the meantime. Returns a
 * function that cancels it.
 *
 * Does nothing if the user has already left the check: a screen still receives replies while its
 * closing animation runs.
 */
export function completeAfter(ms: number): () => void {
  if (!areScreensOpen()) {
    return () => {};
  }
  const callbacks = Bootstrap.navigationCallbacks;
  const timer = setTimeout(() => {
    if (callbacks === Bootstrap.navigationCallbacks) {
      callbacks?.onComplete();
    }
  }, ms);
  return () => clearTimeout(timer);
}

export const pause = (ms: number) => new Promise<void>((done) => setTimeout(done, ms));
