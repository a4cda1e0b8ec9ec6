import { askNotificationPermission } from '@device/messages/notificationPermission';
import { getNotificationStatus } from '@device/messages/notificationStatus';
import { openAppSettings } from '@device/phone/appSettings';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { isIos } from '@device/phone/platform';

const openSettings = () => openAppSettings().catch(() => {});

/**
 * Asks the player to allow notifications, and returns whether they are allowed. On iOS, and on
 * Android phones that don't ask again, opens the system's settings instead.
 */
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

/** First API level on which Android asks before an app may send notifications. */
const FIRST_LEVEL_WITH_PERMISSION = 33;

/**
 * Passes the current permission to `callback`, without asking the player. `isBlocked` means that it
 * can be changed only in the system's settings.
 */
export async function checkNotificationPermission(
  callback: (isGranted: boolean, isBlocked?: boolean) => void,
): Promise<void> {
  if (!isIos() && getDeviceInfo().apiLevel < FIRST_LEVEL_WITH_PERMISSION) {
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
