import { openMessage, type ToastOptions } from './overlays';

/** Shows a short text that disappears automatically. */
export function showToast(
  text: string,
  { position = 'bottom', long = false }: ToastOptions = {},
): void {
  openMessage('toast', { text, position }, long ? 'long' : 'short');
}
