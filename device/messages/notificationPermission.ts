import type { NotificationPermission } from '../phone/fakeDevice';

/** Always true: iOS asks the player only when the app first registers for push messages. */
export async function isNotificationPermissionGranted(): Promise<boolean> {
  return true;
}

export async function askNotificationPermission(): Promise<NotificationPermission> {
  return 'granted';
}
