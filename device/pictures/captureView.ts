import type { RefObject } from 'react';
import type { View } from 'react-native';

/** The view as it stands, as a JPEG picture in a "data:" address. */
export async function captureView(view: RefObject<View | null>): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'jpg', quality: 0.9, result: 'data-uri' });
}
