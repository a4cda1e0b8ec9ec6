import { type NotificationPermission, standIn } from '../phone/standIn';

/** What the player has said to notifications so far, without asking him. */
export async function getNotificationStatus(): Promise<NotificationPermission> {
  return standIn.notificationPermission;
}
