import { ToastAndroid } from 'react-native';
import type { ToastOptions } from './overlays';

export function showToast(
  text: string,
  { position = 'bottom', long = false }: ToastOptions = {},
): void {
  ToastAndroid.showWithGravity(
    text,
    long ? ToastAndroid.LONG : ToastAndroid.SHORT,
    position === 'bottom' ? ToastAndroid.BOTTOM : ToastAndroid.CENTER,
  );
}
