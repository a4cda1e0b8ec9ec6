import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { onDataEvent } from '@platform/core/serverData';
import { useEffect, useState } from 'react';

/**
 * Remembers whether an image couldn't be loaded. Call `onError` when that happens. `hasFailed`
 * becomes false again, so that the image is tried again, when the connection is back and when
 * another screen opens.
 */
export function useImageFailure(uri: string | undefined) {
  const [failedUri, setFailedUri] = useState<string>();
  const hasFailed = uri !== undefined && uri === failedUri;
  useEffect(() => {
    if (!hasFailed) {
      return;
    }
    const tryAgain = () => setFailedUri(undefined);
    const stops = [
      onDataEvent(['online', 'connection'], tryAgain),
      uiEventEmitter.on(EM_UI_EVENTS.SCREEN_CHANGE, tryAgain),
    ];
    return () => {
      for (const stop of stops) {
        stop();
      }
    };
  }, [hasFailed]);
  return { hasFailed, onError: () => setFailedUri(uri) };
}
