import { PermissionsAndroid } from 'react-native';
import type { NotificationPermission } from '../phone/standIn';

export const ANDROID_PERMISSION = {
  POST_NOTIFICATIONS: 'android.permission.POST_NOTIFICATIONS',
} as const;

export function isNotificationPermissionGranted(): Promise<boolean> {
  return PermissionsAndroid.check(ANDROID_PERMISSION.POST_NOTIFICATIONS);
}

export function askNotificationPermission(): Promise<NotificationPermission> {
  return PermissionsAndroid.request(ANDROID_PERMISSION.POST_NOTIFICATIONS);
}
