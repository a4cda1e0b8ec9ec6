import type { NotificationPermission } from '../phone/fakeDevice';

/** iOS asks when the app first registers for messages, not before. */
export async function isNotificationPermissionGranted(): Promise<boolean> {
  return true;
}

export async function askNotificationPermission(): Promise<NotificationPermission> {
  return 'granted';
}
