import { askNotificationPermission } from '@device/messages/notificationPermission';
import { getNotificationStatus } from '@device/messages/notificationStatus';
import { openAppSettings } from '@device/phone/appSettings';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { isIos } from '@device/phone/platform';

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

/** Older versions of Android let every app send notifications. */
const FIRST_LEVEL_THAT_ASKS = 33;

/** Looks without asking the player; `isBlocked`: only the phone's settings can change it. */
export async function checkNotificationPermission(
  callback: (isGranted: boolean, isBlocked?: boolean) => void,
): Promise<void> {
  if (!isIos() && getDeviceInfo().apiLevel < FIRST_LEVEL_THAT_ASKS) {
    callback(true);
    return;
  }
  const status = await getNotificationStatus().catch(() => 'denied');
  if (status === 'granted') {
    callback(true);
  } else {
    callback(false, status === 'never_ask_again');
  }
}
