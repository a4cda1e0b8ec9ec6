import { getPermissionsAsync } from 'expo-notifications';
import type { NotificationPermission } from '../phone/fakeDevice';

/** Returns the current notification permission without asking the player. */
export async function getNotificationStatus(): Promise<NotificationPermission> {
  const { granted, canAskAgain } = await getPermissionsAsync();
  if (granted) {
    return 'granted';
  }
  return canAskAgain ? 'denied' : 'never_ask_again';
}
