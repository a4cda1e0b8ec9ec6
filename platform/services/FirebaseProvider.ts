import { firebaseAnalytics } from '@device/firebaseAnalytics';
import { askMessagingPermission, getMessagingPermission, getPushToken } from '@device/pushMessages';
import { shortLinks } from '@device/shortLinks';
import type { DynamicLinkConfig } from '@platform/core/registry';

/** Messages, short links and the player's id at the outside services that go together. */
export const FirebaseProvider = {
  getToken: getPushToken,
  checkUserPermisssions: getMessagingPermission,
  requestUserPermission: askMessagingPermission,
  setUserIdForAnalytics: (userId: string) => firebaseAnalytics.setUserId(userId),

  /** A short link that carries a long one, which carries `link` and says where else to go. */
  async generateDynamicLink(link: string, settings: DynamicLinkConfig): Promise<string> {
    const longLink = await shortLinks.buildLongLink(link, settings);
    const elsewhere = settings.fallBackURLOther || settings.fallBackURL;
    return shortLinks.buildShortLink(`${longLink}&efr=1&ofl=${elsewhere}`, settings.domain);
  },
};
