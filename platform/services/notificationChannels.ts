import { createChannel } from '@device/messages/channel';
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
/** The highest that Android knows. */
const IMPORTANCE = 5;

/** Without its channel a push message isn't shown; creating one again changes nothing. */
export function createCTNotificationChannels(): void {
  for (const name of isFreeApp() ? FREE_CHANNELS : PAID_CHANNELS) {
    ClevertapProvider.createNotificationChannel(name, name, name, IMPORTANCE, true);
    createChannel(name).catch(() => {});
  }
  if (isIos() && !isFreeApp()) {
    engagement.registerForPush();
  }
}
