import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Returns a JPEG picture of the view, as a data: URI. */
export async function captureView(view: RefObject<View | null>): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'jpg', quality: 0.9, result: 'data-uri' });
}
