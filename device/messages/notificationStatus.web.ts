import { fakeDevice, type NotificationPermission } from '../phone/fakeDevice';

/** Returns the current notification permission without asking the player. */
export async function getNotificationStatus(): Promise<NotificationPermission> {
  return fakeDevice.notificationPermission;
}
