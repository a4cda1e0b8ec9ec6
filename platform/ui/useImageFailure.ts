import { useRetry } from '@platform/core/useRetry';
import { useState } from 'react';

/**
 * Remembers whether an image couldn't be loaded. Call `onError` when that happens. `hasFailed`
 * becomes false again, so that the image is tried again, when the connection is back and when
 * another screen opens.
 */
export function useImageFailure(uri: string | undefined) {
  const [failedUri, setFailedUri] = useState<string>();
  const hasFailed = uri !== undefined && uri === failedUri;
  useRetry(hasFailed, () => setFailedUri(undefined));
  return { hasFailed, onError: () => setFailedUri(uri) };
}
