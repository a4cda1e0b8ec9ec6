/*
 * Sends events to Firebase Analytics in two stages. The name and the payload are checked first,
 * and a bad one throws straight to the caller. The sending then runs on its own, and its failures
 * are dropped. Both stages use one error class, whose `name` tells the cases apart.
 */
import { isIos } from '@device/phone/platform';
import { firebaseAnalytics } from '@device/services/firebaseAnalytics';
import type { EventProperties } from './tracking';

class ThirdPartyLibException extends Error {
  constructor(
    override readonly name: string,
    message: string,
    override readonly cause?: string,
  ) {
    super(message);
  }
}

async function sendCustomEvent(eventName: string, payload?: EventProperties): Promise<void> {
  // A missing instance id is taken as denied consent, so the event ends here and `logEvent` isn't
  // called.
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

function throwInvalidParameter(reason: string): never {
  throw new ThirdPartyLibException('INVALID_PARAMETER_ERROR', reason);
}

export const FirebaseAnalyticsProvider = {
  /** Throws if the name or the payload is invalid. Errors while sending are ignored. */
  sendAnalyticEvent(eventName: string, payload: EventProperties = {}): void {
    if (!eventName?.trim()) {
      throwInvalidParameter(
        'An Argument for eventName was not provided while sending to Firebase Analytics',
      );
    }
    // `typeof` also gives 'object' for an array, so arrays need their own check.
    if (typeof payload !== 'object' || Array.isArray(payload)) {
      throwInvalidParameter('Payload for Firebase Analytics event is in Unexpected Format');
    }
    // The caller gets no promise, so without this `catch` a failure would become an unhandled
    // rejection.
    sendCustomEvent(eventName, payload).catch(() => {});
  },
};
