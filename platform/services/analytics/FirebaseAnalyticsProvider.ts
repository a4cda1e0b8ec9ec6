import { firebaseAnalytics } from '@device/firebaseAnalytics';
import { isIos } from '@device/platform';
import type { EventProperties } from './tracking';

export class ThirdPartyLibException extends Error {
  constructor(
    override readonly name: string,
    message: string,
    override readonly cause?: string,
  ) {
    super(message);
  }
}

async function sendCustomEvent(eventName: string, payload?: EventProperties): Promise<void> {
  if (!(await firebaseAnalytics.getAppInstanceId())) {
    const consent = isIos()
      ? 'ConsentType.analyticsStorage'
      : 'FirebaseAnalytics.ConsentType.ANALYTICS_STORAGE';
    throw new ThirdPartyLibException('FIREBASE_APP_ID_ERROR', `${consent} has been set to DENIED`);
  }
  try {
    await firebaseAnalytics.logEvent(eventName, payload);
  } catch (error) {
    throw new ThirdPartyLibException(
      'FIREBASE_EVENT_ERROR',
      `${eventName} event failed to log`,
      error instanceof Error ? error.message : undefined,
    );
  }
}

export const FirebaseAnalyticsProvider = {
  /** Throws at once for a blank name; how the sending ends, nobody hears. */
  sendAnalyticEvent(eventName: string, payload?: EventProperties): void {
    if (!eventName.trim()) {
      throw new ThirdPartyLibException(
        'INVALID_PARAMETER_ERROR',
        'An Argument for eventName was not provided while sending to Firebase Analytics',
      );
    }
    sendCustomEvent(eventName, payload).catch(() => {});
  },
};
