import { collect } from './collector';

const CHANNEL = 'firebaseAnalytics';

export const firebaseAnalytics = {
  /** The real service returns undefined if the user has refused analytics. */
  async getAppInstanceId(): Promise<string | undefined> {
    return 'local';
  },
  async logEvent(event: string, payload?: Record<string, unknown>): Promise<void> {
    collect(CHANNEL, 'logEvent', event, payload);
  },
  async setUserId(userId: string): Promise<void> {
    collect(CHANNEL, 'setUserId', userId);
  },
};
