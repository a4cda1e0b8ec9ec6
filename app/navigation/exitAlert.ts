import { showAlert } from '@device/dialogs/alert';
import { exitApp } from '@device/phone/exitApp';

/** Asks the player before closing the app. `onLeave` runs just before it closes. */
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
