import { fakeDevice, type NotificationPermission } from '../phone/fakeDevice';

/** What the player has said to notifications so far, without asking him. */
export async function getNotificationStatus(): Promise<NotificationPermission> {
  return fakeDevice.notificationPermission;
}
