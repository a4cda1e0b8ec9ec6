import { createNotificationChannel } from '@device/messages/notificationChannel';
import { isIos } from '@device/phone/platform';
import { engagement } from '@device/services/engagement';
import { isFreeApp } from '@platform/core/utils/build';
import { ClevertapProvider } from './analytics/ClevertapProvider';

const PAID_CHANNELS = [
  'Alerts',
  'Tournaments',
  'New Launch',
  'Personalised',
  'Promotions',
  'Transactional',
  'Updates',
  'Rara Offers',
];
const FREE_CHANNELS = ['Playstore Promotion', 'Playstore Practice', 'Playstore Alerts'];
/** The highest importance in Android. */
const MAX_IMPORTANCE = 5;

/**
 * Creates the channels for the app's push messages. Android doesn't show a message without its
 * channel. Creating a channel again has no effect.
 */
export function createCTNotificationChannels(): void {
  for (const name of isFreeApp() ? FREE_CHANNELS : PAID_CHANNELS) {
    ClevertapProvider.createNotificationChannel(name, name, name, MAX_IMPORTANCE, true);
    createNotificationChannel(name).catch(() => {});
  }
  if (isIos() && !isFreeApp()) {
    engagement.registerForPush();
  }
}
