/*
 * Turns each call into an entry on one channel of the collector, with the arguments in the order
 * of the parameters. Nothing is kept here, and no method reports whether the entry was sent.
 */
import { collect } from './collector';

const CHANNEL = 'engagement';

/** Service that sends push messages to players, depending on what they do in the app. */
export const engagement = {
  recordEvent(event: string, properties: Record<string, unknown>): void {
    collect(CHANNEL, 'recordEvent', event, properties);
  },
  login(profile: { Identity: string }): void {
    collect(CHANNEL, 'login', profile);
  },
  setPushToken(_token: string, type: 'FCM'): void {
    // Records only the type; the token itself stays out of the collected calls.
    collect(CHANNEL, 'setPushToken', type);
  },
  createNotificationChannel(
    id: string,
    name: string,
    description: string,
    importance: number,
    showBadge: boolean,
  ): void {
    collect(CHANNEL, 'createNotificationChannel', id, name, description, importance, showBadge);
  },
  registerForPush(): void {
    collect(CHANNEL, 'registerForPush');
  },
};
