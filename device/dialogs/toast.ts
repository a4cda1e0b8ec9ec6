import { openMessage, type ToastOptions } from './overlays';

/** A line of text that goes by itself. */
export function showToast(
  text: string,
  { position = 'bottom', long = false }: ToastOptions = {},
): void {
  openMessage('toast', { text, position }, long ? 'long' : 'short');
}
