import { requestPermissionsAsync } from 'expo-notifications';
import type { NotificationPermission } from '../phone/fakeDevice';
import { getNotificationStatus } from './notificationStatus';

export async function isNotificationPermissionGranted(): Promise<boolean> {
  return (await getNotificationStatus()) === 'granted';
}

/** Before Android 13 there is no question, and the player's word is what he has set for the app. */
export async function askNotificationPermission(): Promise<NotificationPermission> {
  await requestPermissionsAsync();
  return getNotificationStatus();
}
