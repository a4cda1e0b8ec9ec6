import { getPermissionsAsync } from 'expo-notifications';
import type { NotificationPermission } from '../phone/fakeDevice';

/** What the player has said to notifications so far, without asking him. */
export async function getNotificationStatus(): Promise<NotificationPermission> {
  const { granted, canAskAgain } = await getPermissionsAsync();
  if (granted) {
    return 'granted';
  }
  return canAskAgain ? 'denied' : 'never_ask_again';
}
