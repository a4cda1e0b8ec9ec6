import { onMessageData } from '@device/messages/messageData';
import { isIos } from '@device/phone/platform';
import { AppsflyerProvider } from './analytics/AppsflyerProvider';
import { ClevertapProvider } from './analytics/ClevertapProvider';
import { FirebaseProvider } from './FirebaseProvider';
import { handleSilentPush } from './silentPush';

/**
 * Takes push messages over from the engagement service, from the moment it is made. This app leaves
 * them to that service.
 */
export class NotifService {
  deviceToken?: string;
  readonly messageListener = onMessageData(handleSilentPush);

  constructor() {
    // Neither is needed for what the app does without messages.
    this.#registerToken().catch(() => {});
    this.#askPermission().catch(() => {});
  }

  async #registerToken(): Promise<void> {
    const token = isIos() ? '' : await FirebaseProvider.getToken();
    if (token) {
      this.deviceToken = token;
      ClevertapProvider.setFcmToken(token);
      AppsflyerProvider.updateServerUninstallToken(token);
    }
  }

  async #askPermission(): Promise<void> {
    if (!(await FirebaseProvider.checkUserPermisssions())) {
      await FirebaseProvider.requestUserPermission();
    }
  }
}
