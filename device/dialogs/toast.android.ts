import { ToastAndroid } from 'react-native';
import { openMessage, type ToastOptions } from './overlays';

/**
 * Number of characters that fit into the two lines of Android's own toast. A longer text would be cut off, so
 * the app draws its toast itself.
 */
const MAX_LENGTH = 60;

export function showToast(
  text: string,
  { position = 'bottom', long = false }: ToastOptions = {},
): void {
  if (text.length > MAX_LENGTH) {
    openMessage('toast', { text, position }, long ? 'long' : 'short');
    return;
  }
  ToastAndroid.showWithGravity(
    text,
    long ? ToastAndroid.LONG : ToastAndroid.SHORT,
    position === 'bottom' ? ToastAndroid.BOTTOM : ToastAndroid.CENTER,
  );
}
