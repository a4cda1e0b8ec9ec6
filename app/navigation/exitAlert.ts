import { showAlert } from '@device/alert';
import { exitApp } from '@device/exitApp';

/** Asks before the app ends; `onLeave` runs first. */
export function exitAlert(onLeave?: () => void): void {
  showAlert({
    title: 'Confirm Exit',
    message: 'Do you really want to exit the app?',
    buttons: [
      { text: 'Cancel' },
      {
        text: 'Leave',
        onPress: () => {
          onLeave?.();
          exitApp();
        },
      },
    ],
  });
}
