import { requestPermissionsAsync } from 'expo-notifications';
import type { NotificationPermission } from '../phone/fakeDevice';
import { getNotificationStatus } from './notificationStatus';

export async function isNotificationPermissionGranted(): Promise<boolean> {
  return (await getNotificationStatus()) === 'granted';
}

/**
 * Asks for permission and returns the result. Android asks only since version 13; before, the result is
 * what the player has set for the app in the phone's settings.
 */
export async function askNotificationPermission(): Promise<NotificationPermission> {
  await requestPermissionsAsync();
  return getNotificationStatus();
}
