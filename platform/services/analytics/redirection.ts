import { getPlatformState } from '@platform/core/store';
import { AppsflyerProvider } from './AppsflyerProvider';
import { sendCTEvent } from './events';
import { FirebaseAnalyticsProvider } from './FirebaseAnalyticsProvider';

const REDIRECTION = 'pro_app_redirection';

/**
 * Tracks that the player goes to the paid app. Each of the three services counts this for itself.
 */
export function trackPaidAppRedirection(source: string): void {
  const details = { userId: getPlatformState().authStore.userId, source };
  FirebaseAnalyticsProvider.sendAnalyticEvent(REDIRECTION, details);
  sendCTEvent(REDIRECTION, details);
  AppsflyerProvider.trackEvent(REDIRECTION, details);
}
