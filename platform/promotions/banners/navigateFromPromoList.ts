/*
 * Reports a press on a banner and then opens at most one target for it. The branches are tried in
 * order: the info screen in the app, a named screen, the browser, and a link that openInApp passes
 * to emitLink. A banner that fits none of them is still tracked but opens nothing.
 */
import { emitLink, openLink } from '@device/links/links';
import { pathOfLink } from '@platform/core/appLinks';
import type { Banner } from '@platform/core/configurationRecords';
import { currentRoute, navigate, openRoute } from '@platform/core/navigation';
import { BannerRoutes, ReferralRoutes } from '@platform/core/routes';
import { getPlatformState } from '@platform/core/store';
import { checkIfShouldNavigateToInAppInfoScreen } from '@platform/core/utils/banners';
import { isFreeApp } from '@platform/core/utils/build';
import { EventCategory, trackEngagementInBothServices } from '@platform/services/analytics/events';
import { trackPaidAppRedirection } from '@platform/services/analytics/redirection';
import { SCREEN_NAME } from './events';

/** Opens the target of a banner. `index` is the banner's position in the list, for analytics. */
export function navigateFromPromoList(banner: Banner, index: number): void {
  const { name, screenName, browserUrl, openUrlIn, buttonText, buttonDeeplink, headerText } =
    banner;
  const { userId } = getPlatformState().authStore;
  const click = { userId, name, screen: 'Match Card', position: String(index + 1) };
  trackEngagementInBothServices(EventCategory.OFFER_BANNER, 'BANNER_CLICK', click);
  // This check has to come first. A banner for the info screen can also have a screenName, which
  // would win if it were tested earlier.
  if (
    browserUrl &&
    checkIfShouldNavigateToInAppInfoScreen(openUrlIn, browserUrl, buttonText, buttonDeeplink)
  ) {
    const page = { browserUrl, buttonText, buttonDeeplink, headerText };
    navigate(BannerRoutes.IN_APP_INFO_SCREEN, page);
  } else if (screenName && screenName !== ReferralRoutes.INVITATION) {
    // Banners for the invitation screen don't get here. They fall through to the branches below,
    // where openUrlIn decides what happens to their browserUrl.
    openRoute(screenName);
  } else if (browserUrl && openUrlIn === 'browser') {
    if (isFreeApp() && name === 'Topbanner1') {
      trackPaidAppRedirection('TopBanner');
    }
    // A link that fails to open is ignored; without the handler the rejection would go unhandled.
    openLink(browserUrl).catch(() => {});
  } else if (browserUrl && openUrlIn === 'deepLink') {
    openInApp(browserUrl);
  }
}

function openInApp(link: string): void {
  const details = { route: SCREEN_NAME.OFFERS_HOME, screen: currentRoute() };
  // The path must match exactly to get an event of its own. Any other link is still emitted, just
  // without that event.
  const path = pathOfLink(link);
  if (path === SCREEN_NAME.MISSIONS) {
    trackEngagementInBothServices(EventCategory.OFFER_BANNER, 'MISSION_CLICK', details);
  } else if (path === SCREEN_NAME.INVITATION) {
    trackEngagementInBothServices(EventCategory.OFFER_BANNER, 'INVITE_FRIEND_PRESSED', details);
  }
  emitLink(link);
}
