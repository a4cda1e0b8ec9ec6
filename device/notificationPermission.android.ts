/*
 * Checks and requests Android's permission to show notifications. The check never opens a dialog;
 * the request may open one.
 */
import { PermissionsAndroid } from 'react-native';
import type { NotificationPermission } from './standIn';

const PERMISSION = 'android.permission.POST_NOTIFICATIONS';

export function isNotificationPermissionGranted(): Promise<boolean> {
  return PermissionsAndroid.check(PERMISSION);
}

export function askNotificationPermission(): Promise<NotificationPermission> {
  return PermissionsAndroid.request(PERMISSION);
}
