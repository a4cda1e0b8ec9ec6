import { ToastAndroid } from 'react-native';
import { openMessage, type ToastOptions } from './overlays';

/** Android shows at most two lines of a toast, and cuts the rest. */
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
