import { openAlert } from '../dialogs/overlays';
import { fakeDevice, type NotificationPermission } from '../phone/fakeDevice';

export async function isNotificationPermissionGranted(): Promise<boolean> {
  return fakeDevice.notificationPermission === 'granted';
}

/**
 * Simulates the phone's permission dialog. Browsers ask only after a tap, but the app needs the answer
 * before its first screen.
 */
export function askNotificationPermission(): Promise<NotificationPermission> {
  return new Promise((resolve) => {
    const answer = (permission: NotificationPermission) => () => {
      fakeDevice.notificationPermission = permission;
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
