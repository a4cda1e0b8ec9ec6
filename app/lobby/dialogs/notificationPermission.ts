import { getDeviceInfo } from '@device/deviceInfo';
import { openAppSettings } from '@device/location';
import {
  askNotificationPermission,
  isNotificationPermissionGranted,
} from '@device/notificationPermission';
import { isIos } from '@device/platform';

/** Older versions of Android let every app send notifications. */
const FIRST_LEVEL_THAT_ASKS = 33;

const openSettings = () => openAppSettings().catch(() => {});

/** Answers whether notifications are allowed now. Where the phone asks no more, its settings open. */
export async function requestNotificationPermission(): Promise<boolean> {
  if (isIos()) {
    await openSettings();
    return false;
  }
  const answer = await askNotificationPermission().catch(() => 'denied');
  if (answer === 'never_ask_again') {
    await openSettings();
  }
  return answer === 'granted';
}

export async function checkNotificationPermission(
  callback: (isGranted: boolean) => void,
): Promise<void> {
  const asks = isIos() || getDeviceInfo().apiLevel >= FIRST_LEVEL_THAT_ASKS;
  callback(!asks || (await isNotificationPermissionGranted().catch(() => false)));
}
