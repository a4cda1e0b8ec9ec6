import { openAppSettings } from '@device/location';
import { askNotificationPermission } from '@device/notificationPermission';
import { isIos } from '@device/platform';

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
