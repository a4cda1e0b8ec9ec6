import { actionTypes, type SessionReply, type SessionResult } from '@platform/core/actions/auth';
import { playerLifetime } from '@platform/core/lifetime';
import { KivoraPlatform } from '@platform/core/registry';
import { terminateSdk } from '@platform/kyc/sdk';
import { sendCTEvent } from '@platform/services/analytics/events';
import { SentryProvider } from '@platform/services/analytics/SentryProvider';
import { identifyUser } from '@platform/services/analytics/tracking';

/** Tells analytics and crash reports who is signed in, before anything sends as this user. */
export function startSessionSucceed(response: SessionReply): SessionResult {
  const { loggedInUserId } = response.data;
  if (loggedInUserId) {
    const id = String(loggedInUserId);
    identifyUser(id);
    SentryProvider.setUser(id);
  }
  return { type: actionTypes.START_SESSION_SUCCEEDED, payload: { response } };
}

/** Ends what runs outside the store for this user, each time it is called. */
export function logoutUserSucceed(): SessionResult {
  terminateSdk();
  sendCTEvent('CT_LOGOUT_SUCCESS');
  return { type: actionTypes.LOGOUT_USER_SUCCEEDED };
}

/** Leaves nothing of the player for the next one, neither in the platform nor in the app above it. */
export function forgetPlayer() {
  playerLifetime.end();
  return KivoraPlatform.getOnLogoutCallback()?.();
}
