import { shortLinks } from '@device/links/shortLinks';
import {
  askMessagingPermission,
  getMessagingPermission,
  getPushToken,
} from '@device/messages/pushMessages';
import { createOnScreenCheck } from '@device/screen/navigation';
import { firebaseAnalytics } from '@device/services/firebaseAnalytics';
import { getConfig, remoteConfigConstants } from '@platform/config/remoteConfig';
import { playerLifetime } from '@platform/core/lifetime';
import { KivoraPlatform } from '@platform/core/registry';
import { isFreeApp } from '@platform/core/utils/build';

/**
 * Push messages, short links and the analytics user id, which come from the same external provider.
 */
export const FirebaseProvider = {
  getToken: getPushToken,
  checkUserPermisssions: getMessagingPermission,
  requestUserPermission: askMessagingPermission,
  setUserIdForAnalytics: (userId: string) => firebaseAnalytics.setUserId(userId),

  /**
   * Creates a short link that players can share. It contains `link`, and a page for phones without
   * the app. In the free build this can be the page of the paid app. Returns the long link if it
   * can't be shortened. Rejects if there is no link at all, or if the player has opened another
   * screen in the meantime, because the caller would open the share dialog above it.
   *
   * To share the link, use `shareLink`, which also shows an error.
   */
  async generateDynamicLink(link: string): Promise<string> {
    const settings = KivoraPlatform.getDynamicLinkConfig();
    if (!settings) {
      throw new Error('The app has no settings for short links');
    }
    const { paidFallBackURL, fallBackURLOther, domain } = settings;
    const { toPaidAppRedirection } = getConfig<{ toPaidAppRedirection: boolean }>(
      remoteConfigConstants.APP_UPGRADE_CONFIG,
    );
    const leadsToPaidApp = isFreeApp() && toPaidAppRedirection;
    const fallBackURL = (leadsToPaidApp && paidFallBackURL) || settings.fallBackURL;
    const elsewhere = fallBackURLOther || fallBackURL;
    const isOnScreen = createOnScreenCheck();
    const create = async () => {
      const long = await shortLinks.buildLongLink(link, { ...settings, fallBackURL });
      const longLink = `${long}&efr=1&ofl=${elsewhere}`;
      return shortLinks.buildShortLink(longLink, domain).catch(() => longLink);
    };
    // The link may contain the player's invitation code, so it is dropped after a sign-out.
    const result = await playerLifetime.settleUnlessEnded(create());
    if (!isOnScreen()) {
      throw new Error('The player left the screen before the short link was created');
    }
    return result;
  },
};
