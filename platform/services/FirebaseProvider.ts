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
   * the app. In the free build this can be the page of the paid app. Rejects if the player has
   * opened another screen in the meantime, because the caller would open the share dialog above it.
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
    const longLink = shortLinks.buildLongLink(link, { ...settings, fallBackURL });
    const shortLink = longLink.then((long) =>
      shortLinks.buildShortLink(`${long}&efr=1&ofl=${elsewhere}`, domain),
    );
    // The link may contain the player's invitation code, so it is dropped after a sign-out.
    const result = await playerLifetime.settleUnlessEnded(shortLink);
    if (!isOnScreen()) {
      throw new Error('The player left the screen before the short link was created');
    }
    return result;
  },
};
