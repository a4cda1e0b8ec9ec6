/*
 * Reports that a player goes over to the paid app and opens the way there, either a screen in this
 * app or a web page. The functions don't call one another, so a caller that wants the move counted
 * has to report it as well.
 */
import { openRoute } from '@app/navigation/actions';
import { openAdLink } from '@platform/core/phone';
import { PlatformRoutes } from '@platform/core/routes';
import { getPlatformState } from '@platform/core/store';
import { AppsflyerProvider } from '@platform/services/analytics/AppsflyerProvider';
import { sendCTEvent } from '@platform/services/analytics/events';
import { FirebaseAnalyticsProvider } from '@platform/services/analytics/FirebaseAnalyticsProvider';
import { upgradeConfig } from './upgradeConfig';

const REDIRECTION = 'pro_app_redirection';

/** Each of the three services counts for itself who goes over to the paid app. */
export function reportRedirection(source: string): void {
  // One object for all three services, so that their counts can be compared by the same user and
  // source.
  const details = { userId: getPlatformState().authStore.userId, source };
  FirebaseAnalyticsProvider.sendAnalyticEvent(REDIRECTION, details);
  sendCTEvent(REDIRECTION, details);
  AppsflyerProvider.trackEvent(REDIRECTION, details);
}

/** The screen that downloads and installs the paid app. */
export function openUpgradeScreen(source: string): void {
  openRoute(PlatformRoutes.APP_UPDATE, {
    isAutoDownload: false,
    appUpgradeFlow: true,
    updgradeConfig: upgradeConfig(),
    source,
  });
}

/**
 * Without a link nothing opens. The result isn't awaited, so the caller doesn't learn whether the
 * page came up.
 */
export function openProAppPage(): void {
  const { cashAppLink } = upgradeConfig();
  if (cashAppLink) {
    void openAdLink(cashAppLink);
  }
}
