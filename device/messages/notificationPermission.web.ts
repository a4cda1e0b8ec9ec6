import { openAlert } from '../dialogs/overlays';
import { type NotificationPermission, standIn } from '../phone/standIn';

export async function isNotificationPermissionGranted(): Promise<boolean> {
  return standIn.notificationPermission === 'granted';
}

// A browser would ask only after a tap, and the app waits for the answer before its first screen.
export function askNotificationPermission(): Promise<NotificationPermission> {
  return new Promise((resolve) => {
    const answer = (permission: NotificationPermission) => () => {
      standIn.notificationPermission = permission;
      resolve(permission);
    };
    openAlert({
      title: 'Allow Rara Tarvine to send you notifications?',
      buttons: [
        { text: "Don't allow", onPress: answer('denied') },
        { text: 'Allow', onPress: answer('granted') },
      ],
    });
  });
}
