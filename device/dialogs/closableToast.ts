import { closeMessage, openMessage, overlays } from './overlays';

/**
 * Shows a short toast at the bottom, and returns a function that closes it early. The app draws this
 * toast itself, because Android's own toasts can't be closed.
 */
export function showClosableToast(text: string): () => void {
  const toast = { text, position: 'bottom' } as const;
  openMessage('toast', toast, 'short');
  return () => {
    if (overlays.get().toast === toast) {
      closeMessage('toast');
    }
  };
}
