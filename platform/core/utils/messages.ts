import { showAlert } from '@device/dialogs/alert';
import { showSnackbar } from '@device/dialogs/snackbar';
import { showToast } from '@device/dialogs/toast';
import { exitApp } from '@device/phone/exitApp';
import { errorMessage } from '../texts/errorMessage';
import { exitApp as text } from '../texts/exitApp';

const SNACKBAR_BACKGROUND = '#FF9532';
const SNACKBAR_TEXT = '#FFFFFF';

export const snackbarMessageLength = {
  LENGT_SHORT: 'short',
  LENGTH_LONG: 'long',
  LENGTH_INDEFINITE: 'indefinite',
} as const;
type SnackbarLength = (typeof snackbarMessageLength)[keyof typeof snackbarMessageLength];

export function showToastMessage(text: string, atBottom = true, long = false): void {
  showToast(text, { position: atBottom ? 'bottom' : 'centre', long });
}

/** Shows a short toast at the bottom of the screen. */
export function ShowToast(message: string): void {
  showToastMessage(message);
}

interface ToastOptions {
  message?: string;
  /** Milliseconds. Above 2000 the toast is a long one, otherwise a short one. */
  duration?: number;
  /** Ignored: all toasts are at the bottom. */
  gravity?: string;
}

export function ToastMessage({ message = '', duration = 2000 }: ToastOptions): void {
  showToastMessage(message, true, duration > 2000);
}

export interface SnackbarOptions {
  /** "Something went wrong" by default. */
  title?: string;
  duration?: SnackbarLength;
  backgroundColor?: string;
  action?: { title: string; color: string; onPress: () => void };
}

export function showMessageHandler({
  title,
  duration = snackbarMessageLength.LENGTH_LONG,
  backgroundColor = SNACKBAR_BACKGROUND,
  action,
}: SnackbarOptions): void {
  showSnackbar({
    text: title ?? errorMessage.error,
    duration,
    backgroundColor,
    textColor: SNACKBAR_TEXT,
    action,
  });
}

/** Asks the player to confirm, then calls `onExit` and closes the app. */
export function exitAlert(onExit?: () => void): void {
  showAlert({
    title: text.confirmExit,
    message: text.really,
    buttons: [
      { text: text.cancel },
      {
        text: text.ok,
        onPress: () => {
          onExit?.();
          exitApp();
        },
      },
    ],
  });
}
