import {
  askNotificationPermission,
  isNotificationPermissionGranted,
} from '@device/messages/notificationPermission';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { isIos } from '@device/phone/platform';
import { EventCategory } from './analytics/events';
import { trackAnalyticsEvent } from './analytics/tracking';

/** Android 13. In older versions, every app may send notifications. */
const MIN_API_LEVEL_WITH_DIALOG = 33;

/** The space at the end is part of the event's name in analytics. */
const ANSWER_EVENT = 'MPF_NOTIFICATION_PERMISSION ';

function track(event: string, details?: object): void {
  trackAnalyticsEvent(EventCategory.NOTIFICATION_PERMISSION, event, { ...details });
}

/**
 * Asks the player for permission to send notifications, if the version of Android requires that.
 * Then calls `done`. Never rejects.
 */
export async function checkApplicationPermission(done?: () => void): Promise<void> {
  try {
    const mustAsk = !isIos() && getDeviceInfo().apiLevel >= MIN_API_LEVEL_WITH_DIALOG;
    if (mustAsk && !(await isNotificationPermissionGranted())) {
      track('MPF_NOTIFICATION_PERMISSION_SHOWN');
      const answer = await askNotificationPermission();
      track(ANSWER_EVENT, {
        accept: answer === 'granted',
        cancelled: answer === 'never_ask_again',
      });
    }
  } catch {
    // The app works without notifications.
  }
  done?.();
}
