import { getPlatformState } from '@platform/core/store';
import { AppsflyerProvider } from './AppsflyerProvider';
import { sendCTEvent } from './events';
import { FirebaseAnalyticsProvider } from './FirebaseAnalyticsProvider';

const REDIRECTION = 'pro_app_redirection';

/** Each of the three services counts for itself who goes over to the paid app. */
export function reportRedirection(source: string): void {
  const details = { userId: getPlatformState().authStore.userId, source };
  FirebaseAnalyticsProvider.sendAnalyticEvent(REDIRECTION, details);
  sendCTEvent(REDIRECTION, details);
  AppsflyerProvider.trackEvent(REDIRECTION, details);
}
