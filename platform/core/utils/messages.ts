import { showAlert } from '@device/alert';
import { exitApp } from '@device/exitApp';
import { onHardwareBack } from '@device/hardwareBack';
import { showSnackbar } from '@device/snackbar';
import { showToast } from '@device/toast';
import { english, languagesJson } from '../../config/languages';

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

/** A line that appears at the bottom; long when `duration`, 2000 ms if not given, is above that. */
export function ToastMessage({
  message = '',
  duration = 2000,
}: {
  message?: string;
  duration?: number;
}): void {
  showToastMessage(message, true, duration > 2000);
}

export function ShowToast(message: string): void {
  ToastMessage({ message });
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
    text: title ?? languagesJson.getValue('errorMessage', 'error'),
    duration,
    backgroundColor,
    textColor: SNACKBAR_TEXT,
    action,
  });
}

/** Asks before the app ends; `onExit` runs first. */
export function exitAlert(onExit?: () => void): void {
  const { confirmExit, really, cancel, ok } = english.exitApp;
  showAlert({
    title: confirmExit,
    message: really,
    buttons: [
      { text: cancel },
      {
        text: ok,
        onPress: () => {
          onExit?.();
          exitApp();
        },
      },
    ],
  });
}

/** The press counts as handled. `remove()` of the answer ends it. */
export function handleAndroidBackButton(handler: () => void): { remove(): void } {
  return onHardwareBack(() => {
    handler();
    return true;
  });
}

/**
 * Runs the first of several quick calls and drops those that follow it, until `wait` passes
 * without any: for buttons that must not act twice.
 */
export function debouncedFuntion<Arguments extends unknown[], Result>(
  run: (...values: Arguments) => Result,
  wait = 2000,
): (...values: Arguments) => Result | undefined {
  let lastCall = Number.NEGATIVE_INFINITY;
  let lastResult: Result | undefined;
  return (...values) => {
    const now = Date.now();
    const quiet = now - lastCall >= wait;
    lastCall = now;
    if (quiet) {
      lastResult = run(...values);
    }
    return lastResult;
  };
}
