import { onMessageData } from '@device/messages/messageData';
import { isIos } from '@device/phone/platform';
import { AppsflyerProvider } from './analytics/AppsflyerProvider';
import { ClevertapProvider } from './analytics/ClevertapProvider';
import { FirebaseProvider } from './FirebaseProvider';
import { handleSilentPush } from './silentPush';

/**
 * Handles push messages instead of the engagement service, as soon as an object of this class is
 * created. This app creates none, and leaves push messages to that service.
 */
export class NotifService {
  deviceToken?: string;
  readonly messageListener = onMessageData(handleSilentPush);

  constructor() {
    // Errors are ignored, because everything else works without push messages.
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
