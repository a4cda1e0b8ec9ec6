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

/** Messages, short links and the player's id at the outside services that go together. */
export const FirebaseProvider = {
  getToken: getPushToken,
  checkUserPermisssions: getMessagingPermission,
  requestUserPermission: askMessagingPermission,
  setUserIdForAnalytics: (userId: string) => firebaseAnalytics.setUserId(userId),

  /**
   * What players send to friends: a short link that carries a long one, which carries `link` and
   * says where the app can be had. From the free app it may lead to the paid one. There is none for
   * who has gone on meanwhile: it would open what sends it over his game.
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
    const isThere = createOnScreenCheck();
    const longLink = shortLinks.buildLongLink(link, { ...settings, fallBackURL });
    const shortLink = longLink.then((long) =>
      shortLinks.buildShortLink(`${long}&efr=1&ofl=${elsewhere}`, domain),
    );
    // It carries the player's invitation.
    const made = await playerLifetime.settleUnlessEnded(shortLink);
    if (!isThere()) {
      throw new Error('The player has gone on');
    }
    return made;
  },
};
