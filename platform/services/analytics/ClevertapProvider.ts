/*
 * Passes calls on to the engagement service, one call per method. Nothing is kept, returned or
 * caught here, so an exception from the service reaches the caller.
 */
import { engagement } from '@device/services/engagement';
import type { EventProperties } from './tracking';

export const ClevertapProvider = {
  trackEvent(eventName: string, props: EventProperties): void {
    engagement.recordEvent(eventName, props);
  },

  // The shorthand `{ Identity }` turns the parameter's name into the key that the service
  // receives.
  identifyUser(Identity: string): void {
    engagement.login({ Identity });
  },

  setFcmToken(token: string): void {
    engagement.setPushToken(token, 'FCM');
  },

  createNotificationChannel(
    channelId: string,
    channelName: string,
    channelDescription: string,
    importance: number,
    showBadge: boolean,
  ): void {
    engagement.createNotificationChannel(
      channelId,
      channelName,
      channelDescription,
      importance,
      showBadge,
    );
  },
};
