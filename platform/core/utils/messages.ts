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

/** For the short lines of the game's own screens. */
export function ShowToast(message: string): void {
  showToastMessage(message);
}

interface ToastOptions {
  message?: string;
  /** In milliseconds: above 2000 it is a long one. */
  duration?: number;
  /** For callers that name a place; all toasts stand at the bottom. */
  gravity?: string;
}

export function ToastMessage({ message = '', duration = 2000 }: ToastOptions): void {
  showToastMessage(message, true, duration > 2000);
}

export interface SnackbarOptions {
  /** Without one: "Something went wrong". */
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

/** Asks before the app ends; `onExit` runs first. */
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
