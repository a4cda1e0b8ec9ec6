import {
  askNotificationPermission,
  isNotificationPermissionGranted,
} from '@device/messages/notificationPermission';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { isIos } from '@device/phone/platform';
import { EventCategory } from './analytics/events';
import { trackAnalyticsEvent } from './analytics/tracking';

/** Older versions of Android let every app send notifications. */
const FIRST_LEVEL_THAT_ASKS = 33;

/** Known to the reports with the blank at its end. */
const ANSWERED = 'MPF_NOTIFICATION_PERMISSION ';

function report(event: string, details?: object): void {
  trackAnalyticsEvent(EventCategory.NOTIFICATION_PERMISSION, event, { ...details });
}

/** Asks the user whether the app may send notifications, where that is needed. Never fails. */
export async function checkApplicationPermission(done?: () => void): Promise<void> {
  try {
    const mustAsk = !isIos() && getDeviceInfo().apiLevel >= FIRST_LEVEL_THAT_ASKS;
    if (mustAsk && !(await isNotificationPermissionGranted())) {
      report('MPF_NOTIFICATION_PERMISSION_SHOWN');
      const answer = await askNotificationPermission();
      report(ANSWERED, {
        accept: answer === 'granted',
        cancelled: answer === 'never_ask_again',
      });
    }
  } catch {
    // The app works without notifications.
  }
  done?.();
}
